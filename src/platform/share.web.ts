/**
 * Opens the browser's share dialog, or resolves without one where `navigator.share` is absent.
 */
export async function shareLink(title: string, url: string): Promise<void> {
  await navigator.share?.({ title, url })
}
