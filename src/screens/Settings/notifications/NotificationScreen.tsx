/*
 * Lets the user turn push notifications on or off and choose the topics to follow. The main switch
 * works on the notifications context, which knows about the opt-in and the system permission; the
 * topic switches work through `useTopics`, which reads and writes the tags at the push service.
 * The topics appear only while the main switch is on. A failure to load the DAO's apps shows the
 * same toast as a failed read of the tags before the app news are stopped.
 */
import { useEffect } from 'react'
import { useMossbayDaoDapps } from '@/chain/dao/useMossbayDaoDapps'
import { EnableFeature } from '@/components/Inputs/EnableFeature'
import { Layout } from '@/components/Layout/Layout'
import { useNotifications } from '@/components/Notifications/NotificationsContext'
import { oskaneNewsAndUpdates, voteReminderTagKey } from '@/constants/ecosystem'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { updateLastNotificationReminder } from '@/store/slices/userPreferencesSlice'
import { NETWORK_TYPE } from '@/types'
import { useTopics } from './useTopics'

export function NotificationScreen() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const notifications = useNotifications()
  const { featureEnabled, isUserOptedIn, isNotificationPermissionEnabled } = notifications
  // Needs both the opt-in and the permission; a value not known yet counts as off. A user who
  // opted in but denied the permission sees the switch off.
  const isOn = !!isUserOptedIn && !!isNotificationPermissionEnabled
  // The switch for app news is offered on the main network only; the other topics don't depend on
  // the network.
  const isMainNetwork = useAppSelector(selectSelectedNetwork).type === NETWORK_TYPE.MAIN
  // While this is false, `useTopics` doesn't read the tags on focus. When it turns true on the
  // open screen, the reading starts.
  const { hasTopic, wantsAppNews, switchTopic, switchAppNews, showLoadError } = useTopics(
    featureEnabled && isOn,
  )
  const { error } = useMossbayDaoDapps(featureEnabled)

  // An effect, because a toast must not be raised during a render. `showLoadError` keeps its
  // identity while the language stays, so one error isn't shown again on every render.
  useEffect(() => {
    if (error) showLoadError()
  }, [error, showLoadError])

  // Takes one step per press and goes by the current state, not by the value the switch passes.
  // Not opted in: opt in. Opted in without permission: ask for it. Both given: opt out.
  const pressMainSwitch = () => {
    if (!featureEnabled) return
    if (!isUserOptedIn) notifications.optIn()
    else if (!isNotificationPermissionEnabled) notifications.requestNotficationPermission()
    else {
      // Home may offer notifications again.
      dispatch(updateLastNotificationReminder(null))
      notifications.optOut()
    }
  }
  // A switch for one tag. Its value comes from the tags last read, so it follows the push service
  // and not the press itself.
  const topic = (key: string, title: string) => (
    <EnableFeature
      testID={`topic-${key}`}
      title={title}
      value={hasTopic(key)}
      onValueChange={isWanted => switchTopic(key, isWanted)}
    />
  )
  return (
    <Layout
      safeAreaTestID="Notification_Screen"
      title={LL.PUSH_NOTIFICATIONS()}
      body={
        <BaseView gap={24}>
          <BaseCard>
            <BaseView flex={1}>
              <EnableFeature
                testID="allow-notifications"
                title={LL.PUSH_NOTIFICATIONS_ACTIVE()}
                value={isOn}
                onValueChange={pressMainSwitch}
              />
            </BaseView>
          </BaseCard>
          {isOn ? (
            <>
              <BaseText typographyFont="bodyMedium" role="heading">
                {LL.PUSH_NOTIFICATIONS_UPDATES()}
              </BaseText>
              {topic(oskaneNewsAndUpdates, LL.OSKANE_NEWS_AND_UPDATES())}
              <BaseText typographyFont="bodyMedium" role="heading">
                {LL.PUSH_NOTIFICATIONS_MOSSBAYDAO()}
              </BaseText>
              {isMainNetwork ? (
                <EnableFeature
                  testID="topic-apps"
                  title={LL.PUSH_NOTIFICATIONS_DAPPS_DESC()}
                  value={wantsAppNews}
                  onValueChange={switchAppNews}
                />
              ) : null}
              {topic(voteReminderTagKey, LL.PUSH_NOTIFICATIONS_VOTE_REMINDER())}
            </>
          ) : null}
        </BaseView>
      }
    />
  )
}
