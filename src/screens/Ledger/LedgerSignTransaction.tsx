import { concatBytes } from '@noble/hashes/utils.js'
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { address } from '@/chainkit/address'
import { hexToBytes } from '@/chainkit/hex'
import { Transaction } from '@/chainkit/transaction'
import { useLeaveOnSwitch } from '@/components/hooks/useLeaveOnSwitch'
import { Routes } from '@/constants/routes'
import type { TransactionRequest } from '@/dapps/DAppRequest'
import { requestLine } from '@/dapps/RequestLine'
import { useTellDapp } from '@/dapps/useTellDapp'
import { triggerNotification } from '@/design/HapticsService'
import { useI18nContext } from '@/i18n'
import { LedgerUtils } from '@/ledger/LedgerUtils'
import { useLedgerSigning } from '@/ledger/useLedgerSigning'
import { showErrorToast } from '@/platform/toast'
import { useSendTransaction } from '@/transactions/sending/useSendTransaction'
import type { Device } from '@/types'
import { LedgerSigningPage } from './LedgerSigningPage'
import type { LedgerRouteParams } from './routeParams'
import { useOnce } from './useOnce'
import { useTrackSent } from './useTrackSent'

const PROGRESS = { CONNECTING: 15, CHECKING: 50, SIGNING: 85 }
const SIGNING_DELAY = 1000

type Params = LedgerRouteParams[typeof Routes.LEDGER_SIGN_TRANSACTION]

/** Sends what the device has signed, and tells whoever asked for it. */
function useSending({ transaction, delegationSignature, initialRoute, record, ...params }: Params) {
  const dappRequest = params.dappRequest as TransactionRequest | undefined
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const tell = useTellDapp()
  const trackSent = useTrackSent()
  const { isBusy, once } = useOnce()

  const { sendTransaction } = useSendTransaction(
    async ({ origin = '' }, txid) => {
      trackSent(record, dappRequest)
      void triggerNotification({ level: 'Success' })
      // The request's screens close with its answer.
      if (dappRequest) {
        await tell(requestLine.succeed(dappRequest, { txid, signer: address.toChecksumed(origin) }))
        return
      }
      const isNft = initialRoute === Routes.NFTS
      navigation.dispatch(
        StackActions.popTo('TabStack', {
          screen: isNft ? 'NFTStack' : 'HomeStack',
          params: { screen: isNft ? Routes.NFTS : Routes.HOME, pop: true },
        }),
      )
    },
    { record, onTransactionSigned: dappRequest && (() => requestLine.startSending(dappRequest.key)) },
  )

  const send = (signature: Uint8Array) =>
    once(async () => {
      const payer = hexToBytes(delegationSignature ?? '')
      try {
        await sendTransaction(Transaction.of(transaction.body, concatBytes(signature, payer)))
      } catch {
        // It was refused, and reported where it was sent.
        showErrorToast({ text1: LL.ERROR(), text2: LL.ERROR_GENERIC_OPERATION() })
        void triggerNotification({ level: 'Error' })
        if (dappRequest) await tell(requestLine.fail(dappRequest.key))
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
