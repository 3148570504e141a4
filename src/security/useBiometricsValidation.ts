/*
 * Gives a component one function that shows the biometric prompt and handles its outcome. The
 * caller learns of success only through onSuccess: the promise resolves just the same after a
 * cancel or an alert.
 */
import { useCallback } from 'react'
import { useI18nContext } from '@/i18n'
import { AlertUtils } from '@/i18n/AlertUtils'
import { openAppSettings } from '@/platform/links'
import { AnalyticsEvent } from '@/types'
import { BiometricsUtils } from './BiometricsUtils'

/** Runs the system's prompt on demand, and says so when the device can't show it. A cancel is silent. */
export function useBiometricsValidation(track: (event: AnalyticsEvent) => void) {
  const { LL } = useI18nContext()
  // The function stays the same between renders only while LL and track do, so an inline track
  // makes a new one each time.
  return useCallback(
    async (onSuccess: () => void): Promise<void> => {
      const result = await BiometricsUtils.authenticateWithBiometrics()
      if (result.success) {
        track(AnalyticsEvent.APP_BIOMETRICS_UNLOCKED)
        onSuccess()
      } else if (result.error === 'not_enrolled') {
        AlertUtils.showDefaultAlert(
          LL.ALERT_TITLE_NOT_ENROLLED(),
          LL.ALERT_MSG_NOT_ENROLLED(),
          LL.COMMON_BTN_OK(),
        )
      } else if (result.error === 'not_available') {
        // Any error other than these two ends without a message.
        AlertUtils.showGoToSettingsAlert(
          LL.ALERT_TITLE_BIO_PREVIOUSLY_DENIED_OR_UNAVAILABLE(),
          LL.ALERT_MSG_BIO_PREVIOUSLY_DENIED_OR_UNAVAILABLE(),
          () => {},
          openAppSettings,
        )
      }
    },
    [LL, track],
  )
}
