import { isAvailableAsync, requestReview } from 'expo-store-review'

/** The system decides whether anything is shown. False when it offers no reviews at all. */
export async function requestStoreReview(): Promise<boolean> {
  if (!(await isAvailableAsync())) return false
  await requestReview()
  return true
}
