/*
 * Draws the one page shared by the signing of transactions, certificates and messages. The signing
 * state from useLedgerSigning decides nearly everything: its step picks the text, the place on the
 * bar and the button in the footer. The screens supply their own texts, the fill of the bar and
 * what a confirmation does. The page also follows Bluetooth and the Android permissions, and has
 * the device looked for again when these are granted.
 */
import { useEffect } from 'react'
import BlePairingDark from '@/Assets/Lottie/BlePairingDark.json'
import { Layout } from '@/components/Layout/Layout'
import { BluetoothStatusBottomSheet } from '@/components/Ledger/BluetoothStatusBottomSheet'
import { ConnectionErrorBottomSheet } from '@/components/Ledger/ConnectionErrorBottomSheet'
import { GivePermissions } from '@/components/Ledger/GivePermissions'
import { LocationStatusBottomSheet } from '@/components/Ledger/LocationStatusBottomSheet'
import { StepsProgressBar } from '@/components/Pagination/StepsProgressBar'
import { Animation } from '@/design/components/Animation'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { LedgerAndroidPermissions } from '@/ledger/LedgerAndroidPermissions'
import { useBluetoothStatus } from '@/ledger/useBluetoothStatus'
import type { SigningStep, useLedgerSigning } from '@/ledger/useLedgerSigning'

/**
 * One heading with its explanation, shown below the progress bar.
 */
interface StepTexts {
  title: string
  text: string
}

type Props = {
  testID: string
  title?: string
  subtitle: string
  /**
   * The whole result of the hook, so the page reads the step and calls retry and lookAgain on the
   * same signing that the screen confirms.
   */
  signing: ReturnType<typeof useLedgerSigning>
  /** How full the bar is at each step. */
  progress: Partial<Record<SigningStep, number>>
  /**
   * Only what differs by the thing signed. The texts for connecting and checking are the page's
   * own.
   */
  texts: { signing: StepTexts; rejected: StepTexts; done: StepTexts }
  /** Whether a rejection counts as an error of its step. */
  marksRejection?: boolean
  /**
   * Set while the confirmed answer or sending is running: the confirm button is then disabled and
   * shows its loading state.
   */
  isBusy: boolean
  onConfirm: () => void
}

/** What all things to be signed on a Ledger look like: the steps, and what the user does next. */
export function LedgerSigningPage({
  testID,
  title,
  subtitle,
  signing,
  progress,
  texts,
  marksRejection = false,
  isBusy,
  onConfirm,
}: Props) {
  const { LL, toUpper } = useI18nContext()
  // With Bluetooth off there is one thing to tell, not two.
  const { isEnabled, isUpdating } = useBluetoothStatus()
  // A rejection and a failure are kept apart: both offer a retry, but only a rejection changes the
  // text, and it marks the bar only if marksRejection is set.
  const { step, isRejected, hasFailed, isRetrying, lookAgain } = signing
  // Both may have been taken back since the import. Without them Android finds no device, and says nothing.
  const { androidPermissionsGranted, arePermissionsMissing, checkPermissions } = LedgerAndroidPermissions()
  // Runs after the first render and again whenever the grant or lookAgain changes. A permission
  // given while the page is open thus starts a new look by itself, without a tap. A lookAgain that
  // were new on each render would start one each time.
  useEffect(() => {
    if (androidPermissionsGranted) lookAgain()
  }, [androidPermissionsGranted, lookAgain])
  // Each list holds the text for a step that is still to come, for the running one and for a
  // finished one, in that order. The destructuring below relies on it.
  const names = {
    CONNECTING: [LL.LEDGER_CONNECT(), LL.LEDGER_CONNECTING(), LL.LEDGER_CONNECTED()],
    CHECKING: [LL.LEDGER_CHECK_STATUS(), LL.LEDGER_CHECKING(), LL.LEDGER_STATUS_OK()],
    SIGNING: [LL.LEDGER_SIGN_DATA(), LL.LEDGER_SIGNING(), LL.LEDGER_DATA_SIGNED()],
  }
  // The fixed list gives the order, and progress only tells which steps take part. { CONNECTING:
  // 25, SIGNING: 75 } gives CONNECTING and SIGNING, whatever the order of its keys.
  const order = (['CONNECTING', 'CHECKING', 'SIGNING'] as const).filter(name => name in progress)
  // The bar finds its place by index in this list. With two steps, SIGNING is 1 and DONE is 2, one
  // past the last, so both count as finished. A step missing from progress would give -1, so a
  // screen has to list each step its signing goes through.
  const steps = order.map(name => {
    const [isNextText = '', isActiveText = '', isDoneText = ''] = names[name]
    return { progressPercentage: progress[name] ?? 0, isNextText, isActiveText, isDoneText }
  })
  const connecting = { title: LL.SEND_LEDGER_CHECK_CONNECTION(), text: LL.SEND_LEDGER_CHECK_CONNECTION_SB() }
  // Checking shows the same text as connecting; only the bar tells the two apart. A rejection
  // replaces the text of the signing step until the step or the rejection changes.
  const shown = {
    CONNECTING: connecting,
    CHECKING: connecting,
    SIGNING: isRejected ? texts.rejected : texts.signing,
    DONE: texts.done,
  }[step]
  // A retry is offered at the signing step alone. While connecting, the footer can only ask for
  // missing permissions, and at DONE it has the confirm button.
  const canRetry = step === 'SIGNING' && (isRejected || hasFailed)

  return (
    <Layout
      safeAreaTestID={testID}
      title={title}
      body={
        <BaseView gap={24}>
          <BaseView gap={8}>
            <BaseText typographyFont="subTitleBold" role="heading">
              {LL.SEND_LEDGER_TITLE()}
            </BaseText>
            <BaseText typographyFont="body">{subtitle}</BaseText>
          </BaseView>
          <Animation source={BlePairingDark} style={{ width: '100%', height: 100 }} />
          <BaseView pb={48}>
            <StepsProgressBar
              steps={steps}
              currentStep={step === 'DONE' ? steps.length : order.indexOf(step)}
              isCurrentStepError={step === 'SIGNING' && (hasFailed || (marksRejection && isRejected))}
            />
          </BaseView>
          <BaseView gap={8} aria-live="polite" testID={`ledger-step-${step}`}>
            <BaseText typographyFont="subSubTitleBold">{shown.title}</BaseText>
            <BaseText typographyFont="body">{shown.text}</BaseText>
          </BaseView>
          <BluetoothStatusBottomSheet />
          <LocationStatusBottomSheet onEnabled={lookAgain} />
          <ConnectionErrorBottomSheet error={isEnabled || isUpdating ? signing.sheetCode : undefined} />
        </BaseView>
      }
      footer={
        canRetry ? (
          <BaseButton
            testID="ledger-retry"
            w={100}
            haptics="Light"
            title={toUpper(LL.BTN_RETRY())}
            isLoading={isRetrying}
            action={signing.retry}
          />
        ) : step === 'DONE' ? (
          <BaseButton
            testID="ledger-confirm"
            w={100}
            haptics="Light"
            title={toUpper(LL.COMMON_BTN_CONFIRM())}
            disabled={isBusy}
            isLoading={isBusy}
            action={onConfirm}
          />
        ) : step === 'CONNECTING' && arePermissionsMissing ? (
          <GivePermissions onPress={() => void checkPermissions()} />
        ) : undefined
      }
    />
  )
}
