/*
 * Decides when to offer notifications, and shows the sheet that does so. Once Home is in focus,
 * the notification state is known and the last reminder is old enough, an effect stores the new
 * reminder time and opens the sheet. The main button then asks for whichever of the two consents
 * is missing.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useNotifications } from '@/components/Notifications/NotificationsContext'
import { DefaultBottomSheet } from '@/components/Sheets/DefaultBottomSheet'
import { NoticeButton } from '@/components/Sheets/NoticeButton'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectLastNotificationReminder } from '@/store/selectors/preferenceSelectors'
import { updateLastNotificationReminder } from '@/store/slices/userPreferencesSlice'
import { isNotificationReminderDue } from './isNotificationReminderDue'

/** Offers notifications to who doesn't get them, once a month. */
export function EnableNotificationsBottomSheet() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const notifications = useNotifications()
  const { featureEnabled, isUserOptedIn, isNotificationPermissionEnabled } = notifications
  const lastReminder = useAppSelector(selectLastNotificationReminder)
  const isFocused = useIsFocused()
  const { ref, onOpen, onClose } = useBottomSheetModal()

  // Null stands for an answer that hasn't come yet. Without this check the offer could reach
  // someone who has both consents already.
  const isKnown = isUserOptedIn !== null && isNotificationPermissionEnabled !== null
  // Both consents are needed: opted in with the permission refused is still offered, opted in with
  // it granted is not.
  const isOffered = featureEnabled && isKnown && !(isUserOptedIn && isNotificationPermissionEnabled)

  useEffect(() => {
    const now = Math.floor(Date.now() / 1000)
    if (!isFocused || !isOffered || !isNotificationReminderDue(lastReminder, now)) return
    // Stored as the sheet opens, so skipping counts as well. The effect runs again with
    // `lastReminder` equal to `now`, finds zero months between them and stops.
    dispatch(updateLastNotificationReminder(now))
    onOpen()
  }, [isFocused, isOffered, lastReminder, dispatch, onOpen])

  const enable = () => {
    // Who has opted in lacks only the system's permission; everyone else has to opt in first.
    if (isUserOptedIn) notifications.requestNotficationPermission()
    else notifications.optIn()
    onClose()
  }
  return (
    <DefaultBottomSheet
      ref={ref}
      testId="EnableNotificationsBottomSheet"
      icon="icon-bell-ring"
      iconSize={40}
      title={LL.ACTIVATE_NOTIFICATION_MODAL_TITLE()}
      description={LL.ACTIVATE_NOTIFICATION_MODAL_SUBTITLE()}
      mainButton={
        <NoticeButton
          testID="button_notifications_enable"
          title={LL.ACTIVATE_NOTIFICATION_MODAL_ENABLE_BTN()}
          action={enable}
        />
      }
      secondaryButton={
        <NoticeButton
          testID="button_notifications_skip"
          variant="outline"
          title={LL.ACTIVATE_NOTIFICATION_MODAL_SKIP_BTN()}
          action={onClose}
        />
      }
    />
  )
}
