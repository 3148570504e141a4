import { useRef, useState } from 'react'
import type { Transaction } from '@/chainkit/transaction'
import { useIsMounted } from '@/design/hooks/useIsMounted'
import { useI18nContext } from '@/i18n'
import { showErrorToast, showWarningToast } from '@/platform/toast'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import { DEVICE_TYPE, DelegationType, ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { useConfirming } from './identity/confirming'
import { useCheckIdentity } from './identity/useCheckIdentity'
import type { Sending } from './sending/sendTransaction'
import { type OnTransactionSent, useSendTransaction } from './sending/useSendTransaction'
import { SignStatus } from './signing/SignStatus'
import { OutdatedError, type useSignTransaction } from './signing/useSignTransaction'

interface Options
  extends ReturnType<typeof useSignTransaction>,
    Pick<Sending, 'record' | 'onTransactionSigned'> {
  buildTransaction: () => Transaction
  selectedDelegationOption: DelegationType
  /** Nobody signed for the fee: the sender is to pay it, if the user confirms again. */
  onDelegationFailure: () => void
  onTransactionSuccess: OnTransactionSent
  onTransactionFailure: (cause: unknown) => void
}

/** From the confirm button to the node's answer, once at a time. */
export function useSubmission(options: Options) {
  const { signTransaction, navigateToLedger, buildTransaction, onTransactionFailure } = options
  const dispatch = useAppDispatch()
  const { LL } = useI18nContext()
  const account = useAppSelector(selectSelectedAccount)
  const { sendTransaction } = useSendTransaction(options.onTransactionSuccess, {
    record: options.record,
    onTransactionSigned: options.onTransactionSigned,
  })
  const [isSubmitting, setIsSubmitting] = useState(false)
  // The state reaches the buttons only with the next drawing: a second tap can be faster.
  const isRunning = useRef(false)
  const isOpen = useIsMounted()

  const once = async (step: () => Promise<void>) => {
    if (isRunning.current) return
    isRunning.current = true
    setIsSubmitting(true)
    try {
      await step()
    } finally {
      isRunning.current = false
      setIsSubmitting(false)
      dispatch(setIsAppLoading(false))
    }
  }

  const refuseDelegation = () => {
    options.onDelegationFailure()
    showWarningToast({ text1: LL.ERROR(), text2: LL.SEND_DELEGATION_ERROR_SIGNATURE() })
  }

  const askAgain = ({ text }: OutdatedError) => {
    showWarningToast({ text1: LL.HEADS_UP(), text2: LL[text]() })
  }

  const send = async (transaction: Transaction) => {
    try {
      await sendTransaction(transaction)
    } catch (cause) {
      onTransactionFailure(cause)
    }
  }

  const signAndSend = async (pinCode?: string) => {
    let outcome: Transaction | SignStatus
    try {
      outcome = await signTransaction(pinCode)
    } catch (cause) {
      if (!isOpen.current) return
      if (cause instanceof OutdatedError) return askAgain(cause)
      error(ERROR_EVENTS.SIGN, cause)
      showErrorToast({ text1: LL.ERROR(), text2: LL.SIGN_TRANSACTION_ERROR() })
      onTransactionFailure(cause)
      return
    }
    // Whoever left the screen, or locked the wallet, while a sponsor was asked doesn't expect a payment any more.
    if (!isOpen.current) return
    if (outcome === SignStatus.DELEGATION_FAILURE) refuseDelegation()
    else if (outcome !== SignStatus.NAVIGATE_TO_LEDGER) await send(outcome)
  }

  const handOver = async () => {
    try {
      const status = await navigateToLedger(buildTransaction(), account)
      if (status === SignStatus.DELEGATION_FAILURE) refuseDelegation()
    } catch (cause) {
      if (cause instanceof OutdatedError) return askAgain(cause)
      error(ERROR_EVENTS.SEND, cause)
      onTransactionFailure(cause)
    }
  }

  // Behind the prompt the screen lives on: amount, payer and fee may change there. What is signed is what the
  // user saw when confirming, so the functions of that drawing do it.
  const confirmed = useRef<typeof signAndSend>(undefined)
  const identity = useCheckIdentity({
    onIdentityConfirmed: pinCode => once(async () => confirmed.current?.(pinCode)),
    // A hardware wallet comes here only when the key of an own account has to be opened.
    allowAutoPassword: false,
  })

  useConfirming(isSubmitting)

  const onSubmit = async () => {
    if (isRunning.current) return
    // The hardware wallet asks its owner itself; only the key of an own account that pays lies here.
    const isHardwareAlone =
      account.device?.type === DEVICE_TYPE.LEDGER &&
      options.selectedDelegationOption !== DelegationType.ACCOUNT
    if (isHardwareAlone) await once(handOver)
    else {
      confirmed.current = signAndSend
      await identity.checkIdentityBeforeOpening()
    }
  }
  return {
    onSubmit,
    isSubmitting,
    isPasswordPromptOpen: identity.isPasswordPromptOpen,
    onPasswordSuccess: identity.onPasswordSuccess,
    handleClosePasswordModal: identity.handleClosePasswordModal,
    isBiometricsEmpty: identity.isBiometricsEmpty,
  }
}
