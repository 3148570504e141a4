/** A page in a frame can't be photographed. */
export async function captureView(): Promise<undefined> {
  return undefined
}
