import { lazy, Suspense } from 'react'

const load = () => import('./Wallet')
const Wallet = lazy(async () => ({ default: (await load()).Wallet }))
const BlackListedCollectionsScreen = lazy(async () => ({
  default: (await load()).BlackListedCollectionsScreen,
}))

/** Loaded while the first screen is on view: a new user, or one who is typing a PIN, needs none of it yet. */
export const preloadWallet = (): void => void load().catch(() => {})

export function AppContainer() {
  return (
    <Suspense>
      <Wallet />
    </Suspense>
  )
}

/** Lies above the tabs, but is part of what they load. */
export function HiddenCollections() {
  return (
    <Suspense>
      <BlackListedCollectionsScreen />
    </Suspense>
  )
}
