import { createContext, useContext } from 'react'

/** Erases everything that the application keeps on the phone. Fails, or gives `false`, when a part remains. */
export type AppReset = () => Promise<unknown>

/** Filled by the application itself: the reset reaches into every layer above the screens. */
export const AppResetContext = createContext<AppReset | undefined>(undefined)

export function useAppResetAction(): AppReset {
  const reset = useContext(AppResetContext)
  if (!reset) throw new Error('useAppResetAction must be used within an AppResetContext')
  return reset
}
