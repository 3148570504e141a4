/*
 * Picks the translation key of the line above the pad.
 */
import { LOCKSCREEN_SCENARIO } from '@/types'

export function lockScreenSubtitle(scenario: LOCKSCREEN_SCENARIO, isConfirming: boolean) {
  switch (scenario) {
    case LOCKSCREEN_SCENARIO.WALLET_CREATION:
      return 'SB_CONFIRM_PIN'
    case LOCKSCREEN_SCENARIO.EDIT_OLD_PIN:
      return 'SB_EDIT_OLD_PIN'
    case LOCKSCREEN_SCENARIO.EDIT_NEW_PIN:
      // Only a new PIN is typed twice here, so `isConfirming` has no effect on the other
      // scenarios.
      return isConfirming ? 'SB_EDIT_NEW_PIN_CONFIRM' : 'SB_EDIT_NEW_PIN'
    case LOCKSCREEN_SCENARIO.UNLOCK_WALLET:
      return 'SB_UNLOCK_WALLET_PIN'
  }
}
