/*
 * Has a prepared transaction signed on the Ledger, then sends it when the user confirms.
 * LedgerSignTransaction gathers the signature through useLedgerSigning and shows the steps, while
 * useSending puts the signature into the transaction, sends it and reports the end to the dApp or
 * to the screens that started the payment. The signature must exist before sending, and one
 * sending runs at a time.
 */
import { concatBytes } from '@noble/hashes/utils.js'
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { hexToBytes } from '@/chainkit/hex'
import { Transaction } from '@/chainkit/transaction'
import { useLeaveOnSwitch } from '@/components/hooks/useLeaveOnSwitch'
import type { Routes } from '@/constants/routes'
import { usePaymentEnd } from '@/dapps/usePaymentEnd'
import { triggerNotification } from '@/design/HapticsService'
import { useIsMounted } from '@/design/hooks/useIsMounted'
import { useI18nContext } from '@/i18n'
import { LedgerUtils } from '@/ledger/LedgerUtils'
import { useLedgerSigning } from '@/ledger/useLedgerSigning'
import { useConfirming } from '@/transactions/identity/confirming'
import { useSendTransaction } from '@/transactions/sending/useSendTransaction'
import { AnalyticsEvent, type Device } from '@/types'
import { LedgerSigningPage } from './LedgerSigningPage'
import type { LedgerRouteParams } from './routeParams'
import { useOnce } from './useOnce'

/**
 * All three steps are listed, so the page shows CHECKING between the other two: 15, 50, then 85.
 */
const PROGRESS = { CONNECTING: 15, CHECKING: 50, SIGNING: 85 }
const SIGNING_DELAY = 1000

/**
 * What useSending doesn't pick out by name stays in payment and goes to usePaymentEnd, so a field
 * added to these params ends up there too.
 */
type Params = LedgerRouteParams[typeof Routes.LEDGER_SIGN_TRANSACTION]

/** Sends what the device has signed, and tells whoever asked for it. */
function useSending({ transaction, delegationSignature, record, ...payment }: Params) {
  const navigation = useNavigation()
  // A ref, because it is read after the sending has been awaited, when the user may have left the
  // screen.
  const isOpen = useIsMounted()
  const end = usePaymentEnd(payment, { signature: AnalyticsEvent.HARDWARE })
  const { isBusy, once } = useOnce()
  const { sendTransaction } = useSendTransaction(
    async (...sent) => {
      // The haptic signal isn't awaited, so it can't hold back the end of the payment.
      void triggerNotification({ level: 'Success' })
      await end.onTransactionSuccess(...sent)
    },
    { record, onTransactionSigned: end.onTransactionSigned },
  )

  // Failures are caught within the step, so the caller can drop the promise. A second call while
  // one is running returns without sending.
  const send = (signature: Uint8Array) =>
    once(async () => {
      // The payer's signature was made before this screen opened and arrives as hexadecimal
      // digits. It goes behind the device's own signature in one array, and that order has to
      // stay.
      const payer = hexToBytes(delegationSignature ?? '')
      try {
        // Built from the same body whose hash the device was asked to sign. A body changed in
        // between would no longer fit the signature.
        await sendTransaction(Transaction.of(transaction.body, concatBytes(signature, payer)))
      } catch {
        // The same bytes would only be refused again. Below waits the summary, with the fee of this moment.
        if (payment.dappRequest) end.onTransactionFailure()
        else if (isOpen.current) navigation.goBack()
      }
    })
  return { isBusy, send }
}

/** Has a prepared transaction signed on the account's Ledger, and sends it once the user confirms. */
export function LedgerSignTransaction() {
  const { params } = useRoute<RouteProp<LedgerRouteParams, typeof Routes.LEDGER_SIGN_TRANSACTION>>()
  const { accountWithDevice, transaction } = params
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  useLeaveOnSwitch(() => navigation.goBack())
  useConfirming(true)
  // Unlike certificates and messages, a transaction sets needsSettings, and its bar is the one
  // with a CHECKING step.
  const signing = useLedgerSigning(accountWithDevice, {
    sign: (withTransport, onAwaiting) =>
      LedgerUtils.signTransaction(
        accountWithDevice.index,
        transaction,
        accountWithDevice.device as Device,
        withTransport,
        onAwaiting,
      ),
    hash: transaction.getTransactionHash(),
    needsSettings: true,
    delay: SIGNING_DELAY,
  })
  // Called on every render, as hooks must be, though send is used only after the signature is
  // there.
  const { isBusy, send } = useSending(params)
  return (
    <LedgerSigningPage
      testID="LedgerSignTransaction"
      subtitle={LL.SEND_LEDGER_TITLE_SB()}
      signing={signing}
      progress={PROGRESS}
      marksRejection
      texts={{
        signing: { title: LL.SEND_LEDGER_SIGN_DATA(), text: LL.SEND_LEDGER_SIGN_DATA_SB() },
        rejected: {
          title: LL.SEND_LEDGER_REJECTED_TRANSACTION(),
          text: LL.SEND_LEDGER_REJECTED_TRANSACTION_SB(),
        },
        done: { title: LL.SEND_LEDGER_TX_READY(), text: LL.SEND_LEDGER_TX_READY_SB() },
      }}
      isBusy={isBusy}
      onConfirm={() => signing.signature && void send(signing.signature)}
    />
  )
}
