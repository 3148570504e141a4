import { StackActions, useNavigation } from '@react-navigation/native'
import { Routes } from '@/constants/routes'
import { useIsMounted } from '@/design/hooks/useIsMounted'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectAccounts } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import type { PaymentEnd } from '@/transactions/sending/PaymentEnd'
import type { OnTransactionSent } from '@/transactions/sending/useSendTransaction'
import { AnalyticsEvent } from '@/types'
import { creteAnalyticsEvent } from '@/utils/creteAnalyticsEvent'
import type { TransactionRequest } from './DAppRequest'
import { requestLine } from './RequestLine'
import { signerOf } from './signerOf'
import { useTellDapp } from './useTellDapp'

interface Options {
  /** Who signs. */
  signature?: AnalyticsEvent.LOCAL | AnalyticsEvent.HARDWARE
  /** For a screen that shows the outcome itself, instead of leading on. */
  onSent?: OnTransactionSent
}

/**
 * Carries out what follows a payment: the dApp gets its answer, and the event is counted, also when the screen
 * has gone or the wallet has locked. Only a screen that still stands leads elsewhere.
 */
export function usePaymentEnd(
  { dappRequest, event, initialRoute = Routes.HOME, replacement }: PaymentEnd,
  { signature = AnalyticsEvent.LOCAL, onSent }: Options = {},
) {
  const request = dappRequest as TransactionRequest | undefined
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  const tell = useTellDapp()
  const isOpen = useIsMounted()
  const accounts = useAppSelector(selectAccounts)
  const { name: network } = useAppSelector(selectSelectedNetwork)

  const leave = () => {
    if (replacement) navigation.dispatch(StackActions.replace(replacement.screen, replacement.params))
    // Another screen on top would let the back button return to what was sent already.
    else if (navigation.getState()?.routeNames.some(name => name === initialRoute)) {
      navigation.dispatch(StackActions.popTo(initialRoute))
    } else {
      const screen = initialRoute === Routes.NFTS ? 'NFTStack' : 'HomeStack'
      const params = { screen: initialRoute, pop: true }
      navigation.dispatch(StackActions.popTo('TabStack', { screen, params }))
    }
  }
  const onTransactionSuccess: OnTransactionSent = async (transaction, txid, isAccepted) => {
    if (event) {
      track(AnalyticsEvent.WALLET_OPERATION, creteAnalyticsEvent({ ...event, network, signature }))
    }
    // The request's screens close with its answer.
    if (request) {
      await tell(requestLine.succeed(request, { txid, signer: signerOf(accounts, transaction.origin) }))
    } else if (isOpen.current) {
      await (onSent ? onSent(transaction, txid, isAccepted) : leave())
    }
  }
  const onTransactionFailure = () => {
    if (request) void tell(requestLine.fail(request.key))
    else if (isOpen.current) leave()
  }
  return {
    onTransactionSigned: request && (() => requestLine.startSending(request.key)),
    onTransactionSuccess,
    onTransactionFailure,
  }
}
