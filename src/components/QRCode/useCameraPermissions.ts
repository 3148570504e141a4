/*
 * Finds out whether the camera may be used, asking the system or pointing to the settings where
 * needed.
 */
import { useCallback } from 'react'
import { useI18nContext } from '@/i18n'
import { AlertUtils } from '@/i18n/AlertUtils'
import { getCameraPermission, requestCameraPermission } from '@/platform/camera'
import { openAppSettings } from '@/platform/links'

type Options = { onCanceled: () => void }

export function useCameraPermissions({ onCanceled }: Options) {
  const { LL } = useI18nContext()

  /** Whether the camera may be used. Asks the user if the system still lets us. */
  const checkPermissions = useCallback(async (): Promise<boolean> => {
    const permission = await getCameraPermission()
    if (permission.isGranted) return true
    if (permission.canAskAgain) {
      const answer = await requestCameraPermission()
      // `onCanceled` is called here only when the refusal is final. One that leaves room to ask
      // again just gives `false`, and the next call can ask once more.
      if (!answer.isGranted && !answer.canAskAgain) onCanceled()
      return answer.isGranted
    }
    // The system won't ask again, so the way left is through the settings. Nothing waits for the
    // alert: `false` is returned straight away, and the caller has to check again after the user
    // has changed the permission.
    AlertUtils.showGoToSettingsAlert(
      LL.TITLE_ALERT_CAMERA_PERMISSION(),
      LL.SB_ALERT_CAMERA_PERMISSION(),
      onCanceled,
      () => void openAppSettings(),
    )
    return false
  }, [LL, onCanceled])

  return { checkPermissions }
}
