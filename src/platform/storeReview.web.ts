/** A browser belongs to no store. */
export async function requestStoreReview(): Promise<boolean> {
  return false
}
