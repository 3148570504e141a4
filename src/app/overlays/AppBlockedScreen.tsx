/*
 * Shows a heading, an animation and an explanation, with a reset as the only action on offer: the
 * layout has no back button. The texts come from the translations and the reset from a context, so
 * the screen takes no props.
 */
import { lazy, Suspense } from 'react'
import { Layout } from '@/components/Layout/Layout'
import { useAppResetAction } from '@/components/Security/AppResetContext'
import { ResetConfirmation } from '@/components/Security/ResetConfirmation'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'

/**
 * Loaded apart from the screen. The Suspense around it covers the animation alone, so the texts
 * and the reset are there while it loads.
 */
const BlockedAnimation = lazy(async () => ({
  default: (await import('@/screens/Security/BlockedAnimation')).BlockedAnimation,
}))

/** Tells inside the application that it needs the device's biometrics. */
export function AppBlockedScreen() {
  const { LL } = useI18nContext()
  const reset = useAppResetAction()
  return (
    <Layout
      noBackButton
      safeAreaTestID="AppBlockedScreen"
      body={
        <BaseView gap={24}>
          <BaseText typographyFont="title" align="left" role="heading">
            {LL.TITLE_SECURITY_DOWNGRADE()}
          </BaseText>
          <BaseView alignItems="center">
            <Suspense>
              <BlockedAnimation />
            </Suspense>
          </BaseView>
          <BaseText typographyFont="subSubTitleLight">{LL.BD_APP_BLOCKED()}</BaseText>
        </BaseView>
      }
      footer={<ResetConfirmation onReset={reset} />}
    />
  )
}
