/*
 * Shows a trouble with opening the wallet and offers ways out of it: trying again, an optional
 * button of the caller, and a reset where the caller allows one. The reset takes two steps. Its
 * button switches this component to a second layout with the explanation and the confirmation, and
 * only that confirmation is given `reset`; going back returns to the first layout.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { Layout } from '@/components/Layout/Layout'
import { ResetConfirmation } from '@/components/Security/ResetConfirmation'
import { ResetExplanation } from '@/components/Security/ResetExplanation'
import { SecurityDowngradeSVG } from '@/design/artwork/SecurityDowngradeSVG'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { hideSplash } from '@/platform/splash'

/**
 * What a caller can offer. Both may be asynchronous, and `reset` always is.
 */
export interface RecoveryWays {
  retry: () => void | Promise<void>
  reset: () => Promise<void>
}

/**
 * `retry` is required while `reset` is optional: a caller that leaves it out gets a screen without
 * any reset button.
 */
interface Props extends Pick<RecoveryWays, 'retry'>, Partial<Pick<RecoveryWays, 'reset'>> {
  testID: string
  title: string
  text: string
  /**
   * The security downgrade picture is shown when this is left out or null.
   */
  picture?: ReactNode
  /** A way out that only this trouble has. */
  extraButton?: ReactNode
}

/** Stands in place of the application when a wallet is there and can't be opened. */
export function RecoveryScreen({ testID, title, text, picture, extraButton, retry, reset }: Props) {
  const { LL } = useI18nContext()
  const [isResetting, setIsResetting] = useState(false)

  useEffect(() => {
    // This screen replaces the application, so it has to take the launch screen away itself or it
    // would stay hidden beneath. A failure is swallowed, as the screen works either way.
    hideSplash({ fade: true }).catch(() => {})
  }, [])

  // Checking `reset` as well returns the user to the first layout if the caller stops offering it,
  // and tells the compiler that it is defined below.
  if (isResetting && reset) {
    return (
      <Layout
        noBackButton
        safeAreaTestID={`${testID}-reset`}
        body={<ResetExplanation />}
        footer={
          <BaseView gap={12}>
            <ResetConfirmation onReset={reset} />
            <BaseButton
              variant="outline"
              testID="recovery-back"
              title={LL.BTN_GO_BACK()}
              action={() => setIsResetting(false)}
            />
          </BaseView>
        }
      />
    )
  }
  return (
    <Layout
      noBackButton
      safeAreaTestID={testID}
      body={
        <BaseView gap={24}>
          <BaseText typographyFont="title" role="heading">
            {title}
          </BaseText>
          <BaseView alignItems="center">{picture ?? <SecurityDowngradeSVG />}</BaseView>
          <BaseText typographyFont="subSubTitleLight">{text}</BaseText>
        </BaseView>
      }
      footer={
        <BaseView gap={12}>
          <BaseButton testID="recovery-retry" title={LL.BTN_RETRY()} haptics="Light" action={retry} />
          {extraButton}
          {reset ? (
            <BaseButton
              variant="outline"
              testID="recovery-reset"
              title={LL.BTN_RESET_APP()}
              haptics="Medium"
              action={() => setIsResetting(true)}
            />
          ) : null}
        </BaseView>
      }
    />
  )
}
