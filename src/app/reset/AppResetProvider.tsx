import type { ReactNode } from 'react'
import { AppResetContext } from '@/components/Security/AppResetContext'
import { useAppReset } from './useAppReset'

/** Apart from the main view, which would be drawn anew with every change of the vault's state. */
export function AppResetProvider({ children }: { children: ReactNode }) {
  return <AppResetContext value={useAppReset()}>{children}</AppResetContext>
}
