import { useRef } from 'react'
import { useI18nContext } from '@/i18n'
import { showErrorToast } from '@/platform/toast'
import { useApplicationSecurity } from '@/security/ApplicationSecurityContext'
import { useAppDispatch } from '@/store/hooks'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'

const LOCK_DELAY = 5000

/** Re-wraps the keys under a new PIN, or behind biometrics without one. Tells the user of a failure itself. */
export function useSecurityUpdate() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const { updateSecurityMethod, lockApplication } = useApplicationSecurity()
  const isRunning = useRef(false)

  return async (oldPin: string, newPin?: string): Promise<void> => {
    // The PIN prompt still takes digits while the keys are rewritten.
    if (isRunning.current) return
    isRunning.current = true
    try {
      const isUpdated = await updateSecurityMethod(oldPin, newPin)
      if (!isUpdated) showErrorToast({ text1: LL.ERROR_SECURITY_UPDATE_REVERTED() })
    } catch (cause) {
      error(ERROR_EVENTS.SECURITY, 'The security update could not be reverted', cause)
      showErrorToast({ text1: LL.ERROR_SECURITY_UPDATE_FAILED() })
      dispatch(setIsAppLoading(true))
      // Not tied to the screen: the next unlock puts the keys back.
      setTimeout(() => {
        dispatch(setIsAppLoading(false))
        lockApplication()
      }, LOCK_DELAY)
    } finally {
      isRunning.current = false
    }
  }
}
