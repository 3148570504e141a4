/** As much of a navigation handle as the walk to the tab navigator needs. */
export type NavigationHandle = {
  getParent(): NavigationHandle | undefined
  getState(): { type: string } | undefined
}

/** The nearest tab navigator around the handle's own navigator, or null. */
export function getTabbar(navigation: NavigationHandle): NavigationHandle | null {
  const parent = navigation.getParent()
  if (!parent) return null
  return parent.getState()?.type === 'tab' ? parent : getTabbar(parent)
}
