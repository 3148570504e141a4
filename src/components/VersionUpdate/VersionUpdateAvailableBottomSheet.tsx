/*
 * Asks for an update in a sheet that opens as soon as `useCheckAppVersion` reports that a prompt
 * is due. Both buttons track the answer and close the sheet, but only postponing raises the
 * dismiss count, on which the next prompt depends. Updating leaves the count alone, so the prompt
 * stays due while the installed version is too old.
 */
import { useEffect } from 'react'
import { DefaultBottomSheet } from '@/components/Sheets/DefaultBottomSheet'
import { NoticeButton } from '@/components/Sheets/NoticeButton'
import { APPLE_STORE_URL, GOOGLE_STORE_URL } from '@/constants/settings'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { getAppVersion } from '@/platform/deviceInfo'
import { openLink } from '@/platform/links'
import { isIOS } from '@/platform/os'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectUpdatePromptStatus } from '@/store/selectors/preferenceSelectors'
import { incrementDismissCount } from '@/store/slices/versionUpdateSlice'
import { AnalyticsEvent, ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { useCheckAppVersion } from './useCheckAppVersion'

/** Opens by itself when the installed version is too old. */
export function VersionUpdateAvailableBottomSheet() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  const { ref, onOpen, onClose } = useBottomSheetModal()
  const { shouldShowUpdatePrompt } = useCheckAppVersion()
  const { majorVersion, latestVersion, updateRequest } = useAppSelector(selectUpdatePromptStatus)
  const { dismissCount } = updateRequest
  const platform = isIOS() ? 'iOS' : 'Android'

  // A change of any dependency while the prompt is due closes the sheet through the cleanup, then
  // tracks and opens it once more. The cleanup also closes it when the prompt is no longer due or
  // the component unmounts.
  useEffect(() => {
    if (!shouldShowUpdatePrompt) return
    track(AnalyticsEvent.VERSION_UPGRADE_MODAL_OPENED, {
      platform,
      currentVersion: getAppVersion(),
      majorVersion,
      latestVersion,
      count: dismissCount + 1,
    })
    onOpen()
    return onClose
  }, [shouldShowUpdatePrompt, track, platform, majorVersion, latestVersion, dismissCount, onOpen, onClose])

  // Carries the dismissals before this answer: the prompt that was tracked as opened with a count
  // of 1 is answered with a `requestCount` of 0.
  const answer = { platform, majorVersion, latestVersion, requestCount: dismissCount }
  const update = () => {
    track(AnalyticsEvent.VERSION_UPGRADE_MODAL_SUCCESS, answer)
    onClose()
    // The sheet is closed by now, so a link that fails to open shows only in the log.
    openLink(isIOS() ? APPLE_STORE_URL : GOOGLE_STORE_URL).catch(cause => warn(ERROR_EVENTS.APP, cause))
  }
  const postpone = () => {
    // For `isPromptDue` a count of 1 means 5 days of quiet, 2 means 10 and 3 means 20; from 4 on
    // it doesn't ask again.
    dispatch(incrementDismissCount())
    track(AnalyticsEvent.VERSION_UPGRADE_MODAL_DISMISSED, answer)
    onClose()
  }
  // `as const` keeps the values as literal types, where plain strings would be too wide for props
  // that list their choices.
  const button = { size: 'lg', haptics: 'Medium', activeOpacity: 0.94 } as const

  return (
    <DefaultBottomSheet
      ref={ref}
      testId="VersionUpdateAvailableBottomSheet"
      icon="icon-mobile"
      iconSize={40}
      title={LL.APP_UPDATE_AVAILABLE()}
      description={LL.APP_UPDATE_AVAILABLE_MESSAGE({ version: latestVersion })}
      mainButton={
        <NoticeButton
          {...button}
          testID="Update_Now_Button"
          title={LL.ALERT_OPTION_UPDATE_NOW()}
          action={update}
        />
      }
      secondaryButton={
        <NoticeButton
          {...button}
          variant="outline"
          testID="Update_Later_Button"
          title={LL.BTN_ILL_DO_IT_LATER()}
          action={postpone}
        />
      }
    />
  )
}
