/** Browsers keep their back button to themselves. */
export function listenToBackButton(_listener: () => boolean): () => void {
  return () => undefined
}
