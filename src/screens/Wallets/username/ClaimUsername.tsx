/*
 * Lets the user type a name, checks it, and registers it for the selected account. The label
 * passes the local rules first, and only one without an error is checked for availability. The
 * button starts an identity check, whose PIN goes with the label to `register`. From there the
 * registration's state steers the screen: busy locks the input and the way back, failed offers
 * another try, unconfirmed shows a notice and bars the button, and claimed moves on to the next
 * screen.
 */
import { StackActions, useNavigation, usePreventRemove } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { AnimatedFloatingButton } from '@/components/Footers/AnimatedFloatingButton'
import { useLeaveOnSwitch } from '@/components/hooks/useLeaveOnSwitch'
import { Layout } from '@/components/Layout/Layout'
import { AlertInline } from '@/components/Notices/AlertInline'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { DOMAIN_BASE } from '@/constants/ecosystem'
import { Routes } from '@/constants/routes'
import { BaseText } from '@/design/components/BaseText'
import { BaseTextInput } from '@/design/components/BaseTextInput'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useConfirming } from '@/transactions/identity/confirming'
import { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { AnalyticsEvent } from '@/types'
import { labelError } from './labelRules'
import { UsernameMessage } from './UsernameMessage'
import { useAvailability } from './useAvailability'
import { useRegistration } from './useRegistration'

/** A name, free of charge, that stands for the selected account's address. */
export function ClaimUsername() {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  const [label, setLabel] = useState('')
  // An empty string means that the label passes; any other value is the text to show, and it also
  // switches the availability check off and disables the button.
  const error = labelError(label, LL)
  // The button is barred when `isAvailable` is exactly false. Any other value, such as undefined,
  // leaves it usable, so the registration can't count on a positive answer having come in.
  const { isChecking, isAvailable } = useAvailability(label, !error)
  const { state, register } = useRegistration()
  // While this holds, the input is disabled too, so the label that ends up in the claimed name is
  // the one that was being registered.
  const isBusy = state === 'busy'
  const identity = useCheckIdentity({
    allowAutoPassword: false,
    // The PIN goes straight on to the registration and isn't kept in this component's state.
    onIdentityConfirmed: pin => register(label, pin),
  })
  useConfirming(isBusy)

  useLeaveOnSwitch(() => navigation.goBack())
  // Holds every way back, the system's own included.
  usePreventRemove(isBusy, () => undefined)
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => track(AnalyticsEvent.CLAIM_USERNAME_PAGE_LOADED), [])
  // Replaces the screen instead of pushing, so that going back doesn't return to a form whose name
  // is already taken. By then the state is no longer busy, which lifts the hold on leaving. The
  // label is joined with its suffix here because the next screen expects the full name: "anna"
  // becomes "anna" plus `DOMAIN_BASE`.
  useEffect(() => {
    if (state !== 'claimed') return
    navigation.dispatch(StackActions.replace(Routes.USERNAME_CLAIMED, { username: label + DOMAIN_BASE }))
  }, [state, navigation, label])

  // After a failure the button stays usable and its title changes to a retry, which goes through
  // the identity check again. An unconfirmed registration disables it instead, so the same name
  // isn't submitted a second time while the outcome is open.
  return (
    <Layout
      safeAreaTestID="Claim_Username_Screen"
      title={LL.TITLE_CLAIM_USERNAME()}
      fixedBody={
        <BaseView flex={1}>
          <BaseView px={16} pt={8} gap={16}>
            <BaseText typographyFont="body">{LL.SB_CLAIM_USERNAME()}</BaseText>
            <BaseView gap={8}>
              <BaseView flexDirection="row" justifyContent="space-between" alignItems="center">
                <BaseText typographyFont="bodyMedium">{LL.TITLE_CLAIM_USERNAME()}</BaseText>
                <BaseText typographyFont="captionRegular">
                  Powered by <BaseText typographyFont="captionSemiBold">QNS</BaseText>
                </BaseText>
              </BaseView>
              <BaseTextInput
                testID="username-input"
                placeholder={LL.INPUT_PLACEHOLDER_USERNAME()}
                autoCorrect={false}
                value={label}
                setValue={setLabel}
                disabled={isBusy}
                rightIcon={<BaseText typographyFont="captionMedium">{DOMAIN_BASE}</BaseText>}
              />
              <UsernameMessage {...{ label, error, isChecking, isAvailable }} />
            </BaseView>
            {state === 'failed' ? (
              <AlertInline status="error" variant="banner" message={LL.ERROR_GENERIC_WITH_RETRY_SUBTITLE()} />
            ) : null}
            {state === 'unconfirmed' ? (
              <AlertInline status="info" variant="banner" message={LL.SEND_UNCONFIRMED_DESC()} />
            ) : null}
          </BaseView>
          <AnimatedFloatingButton
            testID="claim-username"
            isVisible
            title={state === 'failed' ? LL.BTN_TRY_AGAIN() : LL.BTN_CONFIRM()}
            isDisabled={isBusy || state === 'unconfirmed' || error !== '' || isAvailable === false}
            isLoading={isBusy}
            onPress={identity.checkIdentityBeforeOpening}
          />
          <IdentityPrompt check={identity} />
        </BaseView>
      }
    />
  )
}
