import type { Routes } from '@/constants/routes'
import type { Activity, FungibleToken } from '@/types'

export type ActivityRouteParams = {
  [Routes.HISTORY]: undefined
  [Routes.ACTIVITY_DETAILS]: {
    /** As the list shows it. */
    activity: Activity
    /** What a transfer moved, where the wallet knows it. */
    token?: FungibleToken
    /** Shows what was paid and received in place of the parties. */
    isSwap?: boolean
  }
}
