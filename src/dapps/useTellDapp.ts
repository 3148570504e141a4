import { useI18nContext } from '@/i18n'
import { showErrorToast } from '@/platform/toast'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

/** Waits for an answer to reach the dApp, and tells the user when it didn't. */
export function useTellDapp() {
  const { LL } = useI18nContext()
  return async (answer: Promise<void>): Promise<boolean> => {
    try {
      await answer
      return true
    } catch (cause) {
      warn(ERROR_EVENTS.DAPP, 'The dApp could not be reached', cause)
      showErrorToast({ text1: LL.NOTIFICATION_wallet_connect_matching_error() })
      return false
    }
  }
}
