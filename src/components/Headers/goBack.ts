export type GoBackOptions = {
  /** Awaited before anything else; if it fails, the screen stays. */
  beforeNavigating?: () => void | Promise<void>
  /** Runs in place of going back. */
  action?: () => void
  onGoBack?: () => void
  preventGoBack?: boolean
}

export async function goBack(
  { beforeNavigating, action, onGoBack, preventGoBack }: GoBackOptions,
  leave: () => void,
): Promise<void> {
  if (preventGoBack) return
  await beforeNavigating?.()
  if (action) return action()
  leave()
  onGoBack?.()
}
