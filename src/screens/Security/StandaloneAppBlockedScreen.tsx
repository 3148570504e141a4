/*
 * Tells the user that biometrics stand in the way of unlocking, by filling the common recovery
 * screen with texts, an animation and a button to the phone's settings. The ways to recover come
 * from the caller and pass through unchanged.
 */
import { lazy, Suspense } from 'react'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { openAppSettings } from '@/platform/links'
import { RecoveryScreen, type RecoveryWays } from './RecoveryScreen'

/**
 * React's lazy expects a default export, so the named one is wrapped. The box of fixed height
 * below keeps the layout still while it loads.
 */
const BlockedAnimation = lazy(async () => ({
  default: (await import('./BlockedAnimation')).BlockedAnimation,
}))

/** The wallet unlocks by biometrics, which the phone can't use at present. */
export function StandaloneAppBlockedScreen(ways: RecoveryWays) {
  const { LL } = useI18nContext()
  return (
    <RecoveryScreen
      {...ways}
      testID="StandaloneAppBlockedScreen"
      title={LL.TITLE_SECURITY_DOWNGRADE()}
      text={LL.BD_APP_BLOCKED()}
      picture={
        <BaseView style={{ height: 240 }}>
          <Suspense>
            <BlockedAnimation />
          </Suspense>
        </BaseView>
      }
      extraButton={
        <BaseButton
          variant="outline"
          testID="recovery-settings"
          title={LL.BTN_GO_TO_SETTINGS()}
          haptics="Medium"
          action={openAppSettings}
        />
      }
    />
  )
}
