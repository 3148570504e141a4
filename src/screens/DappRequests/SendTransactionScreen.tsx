/*
 * Shows what a dApp wants sent, lets the user sign it, and sends it. The request's clauses are
 * used twice: as rows of totals and summaries at the top, and as interpreted outcomes in the
 * carousel below. `useRequestedTransaction` supplies fees, the identity check and the submit
 * action, while this screen works out whether the confirm button may be pressed and, if not, where
 * a press should lead. Rejecting refuses the request and tells the dApp.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { ClausesCarousel } from '@/components/Activity/ClausesCarousel'
import { TransactionFees } from '@/components/Fees/TransactionFees'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { AlertInline } from '@/components/Notices/AlertInline'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import type { Routes } from '@/constants/routes'
import type { TransactionRequest } from '@/dapps/DAppRequest'
import { DAppUtils } from '@/dapps/DAppUtils'
import { requestLine } from '@/dapps/RequestLine'
import { usePaymentEnd } from '@/dapps/usePaymentEnd'
import { useRequestOnView } from '@/dapps/useRequestOnView'
import { useTellDapp } from '@/dapps/useTellDapp'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount, selectVisibleAccounts } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectAllTokens, selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import { useTransactionScreen } from '@/transactions/useTransactionScreen'
import { AnalyticsEvent } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { TransactionUtils } from '@/utils/TransactionUtils'
import { URIUtils } from '@/utils/URIUtils'
import { askedClauses } from './askedClauses'
import { askedTotal } from './askedTotal'
import { ClauseSummary } from './ClauseSummary'
import { RequestPage } from './RequestPage'
import { RequestParties } from './RequestParties'
import type { DappRequestsRouteParams } from './routeParams'
import { TotalLine } from './TotalLine'
import { TransactionDetails } from './TransactionDetails'
import { UnknownAppMessage } from './UnknownAppMessage'
import { useLacksBalance } from './useLacksBalance'
import { mayProceed } from './verdict'

/** Signs and sends what the dApp asks for, and gives it the transaction's id. */
function useRequestedTransaction(request: TransactionRequest) {
  const { key, type, message, appName, appUrl } = request
  // Built once because two hooks need the same request and event. A valid `appUrl` is reported
  // without its query; otherwise the app's name stands in for it.
  const payment = {
    dappRequest: request,
    event: {
      medium: AnalyticsEvent.DAPP,
      context: type === 'in-app' ? AnalyticsEvent.IN_APP : AnalyticsEvent.WALLET_CONNECT,
      dappUrl: URIUtils.isValid(appUrl) ? DAppUtils.withoutQuery(appUrl) : appName,
    },
  } as const
  // `usePaymentEnd` is spread last, so a field it returns replaces one of the same name given
  // above it. `requestKey` ties the record to the request it came from.
  return useTransactionScreen({
    clauses: message,
    record: { kind: 'dapp', name: appName, linkUrl: URIUtils.getBaseURL(appUrl), requestKey: key },
    ...payment,
    ...usePaymentEnd(payment),
  })
}

export function SendTransactionScreen() {
  const { request } =
    useRoute<RouteProp<DappRequestsRouteParams, typeof Routes.CONNECTED_APP_SEND_TRANSACTION_SCREEN>>().params
  const { LL } = useI18nContext()
  const { formatLocale } = useFormatFiat()
  const account = useAppSelector(selectSelectedAccount)
  const accounts = useAppSelector(selectVisibleAccounts)
  const network = useAppSelector(selectSelectedNetwork)
  const tokens = useAppSelector(selectOfficialTokens)
  // The rows on top use all tokens, whereas `outcomes` is interpreted with the official ones only.
  const namedTokens = useAppSelector(selectAllTokens)
  const outcomes = useMemo(
    () => TransactionUtils.interpretClauses(request.message, tokens),
    [request.message, tokens],
  )
  // Totals come first, then the clauses in detail: two totals and three clauses make five rows.
  // `renderAsked` tells them apart by the field `sum`, so a clause row must not have one.
  const asked = useMemo(() => {
    const context = { tokens: namedTokens, LL, locale: formatLocale }
    return [...askedTotal(request.message, context), ...askedClauses(request.message, context)]
  }, [request.message, namedTokens, LL, formatLocale])
  // Held here because `UnknownAppMessage` sets it while the confirm button depends on it.
  const [confirmed, setConfirmed] = useState(false)
  const tell = useTellDapp()
  const picker = useBottomSheetModal()
  const transaction = useRequestedTransaction(request)
  // After a lock the screen can open again over a transaction that is still on its way.
  const isSending = useRequestOnView()?.isSending ?? false
  // Either source keeps the button loading and disabled, so a reopened screen doesn't send the
  // same request twice.
  const isLoading = transaction.isLoading || isSending
  // Waits for the first fees and for any loading to end, since `isEnoughGas` says nothing reliable
  // before that.
  const isFeeMissing = !isLoading && !transaction.isFirstTimeLoadingFees && !transaction.isEnoughGas
  // Takes into account whether the transaction would revert, and puts a banner at the start of the
  // page's children.
  const lacksBalance = useLacksBalance(request.message, transaction.wouldRevert)
  // Fees stand near the end of the page, and this reason counts only if nothing at the start is
  // open. With too little gas and `mayProceed` true, `reasonAt` is `end`; if the balance is
  // lacking as well, it is `start`. With enough gas and nothing open it is undefined, and only
  // `isConfirmDisabled` can still block the button.
  const feeReason = isFeeMissing ? 'end' : undefined

  return (
    <RequestPage
      testID="SendTransactionScreen"
      title={LL.CONNECTED_APP_SIGN_TRANSACTION_REQUEST_TITLE()}
      description={LL.CONNECTED_APP_SIGN_TRANSACTION_REQUEST_DESCRIPTION()}
      confirmTitle={LL.COMMON_BTN_SIGN_AND_SEND()}
      onConfirm={transaction.onSubmit}
      onReject={() => void tell(requestLine.refuse(request.key))}
      isConfirmLoading={isLoading}
      isConfirmDisabled={
        isLoading || transaction.isDisabledButtonState || AccountUtils.isObservedAccount(account)
      }
      reasonAt={mayProceed(request, confirmed) && !lacksBalance ? feeReason : 'start'}
      parties={
        <RequestParties
          appUrl={request.appUrl}
          account={account}
          accounts={accounts}
          picker={picker}
          isFixed={request.options.signer !== undefined}
        />
      }
      asked={asked}
      renderAsked={row => ('sum' in row ? <TotalLine {...row} /> : <ClauseSummary {...row} />)}
    >
      {lacksBalance ? (
        <AlertInline variant="banner" status="error" message={LL.SEND_INSUFFICIENT_BALANCE()} />
      ) : null}
      <UnknownAppMessage request={request} confirmed={confirmed} setConfirmed={setConfirmed} />
      <TransactionDetails request={request} network={network} />
      {outcomes.length > 0 ? <ClausesCarousel clausesMetadata={outcomes} /> : null}
      <TransactionFees transaction={transaction} />
      <IdentityPrompt check={transaction} />
    </RequestPage>
  )
}
