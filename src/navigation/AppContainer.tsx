import { lazy, Suspense } from 'react'

const load = () => import('./Wallet')
const Wallet = lazy(async () => ({ default: (await load()).Wallet }))

/** Loaded while the first screen is on view: a new user, or one who is typing a PIN, needs none of it yet. */
export const preloadWallet = (): void => void load().catch(() => {})

export function AppContainer() {
  return (
    <Suspense>
      <Wallet />
    </Suspense>
  )
}
