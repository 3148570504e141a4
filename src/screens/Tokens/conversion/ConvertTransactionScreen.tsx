/*
 * Shows what is about to be converted, with its fees, and has the user confirm and send it. The
 * route brings the finished clauses and the amount, and the direction is read back from the
 * clauses. The transaction hook drives the fees, the identity prompt and the confirm button, which
 * all share its one result. Once the transaction is sent, the token's detail page replaces this
 * screen and receives the result to follow; a failure is tracked.
 */
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { lastValidBlockOf } from '@/chain/activities/pendingActivities'
import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { useTokenRate } from '@/chain/market/useTokenRate'
import { ConfirmTransactionButton } from '@/components/Fees/ConfirmTransactionButton'
import { TransactionFees } from '@/components/Fees/TransactionFees'
import { FiatBalance } from '@/components/Fiat/FiatBalance'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { useLeaveOnSwitch } from '@/components/hooks/useLeaveOnSwitch'
import { Layout } from '@/components/Layout/Layout'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { Routes } from '@/constants/routes'
import { usePaymentEnd } from '@/dapps/usePaymentEnd'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectNetworkMZDTokens } from '@/store/selectors/tokenSelectors'
import { useTransactionScreen } from '@/transactions/useTransactionScreen'
import { AnalyticsEvent } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { tokenText } from '@/utils/tokenText'
import type { ConversionResult, TokensRouteParams } from '../routeParams'
import { DECIMALS, SHOWN_DIGITS } from './conversionAmount'
import { TransferTokenCardGroup } from './TransferTokenCardGroup'

type Params = RouteProp<TokensRouteParams, typeof Routes.CONVERT_MOSSBAY_TOKENS_TRANSACTION_SCREEN>

/** Last step of a conversion between the DAO's tokens. */
export function ConvertTransactionScreen() {
  const { params } = useRoute<Params>()
  const { token, transactionClauses } = params
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { formatLocale } = useFormatFiat()
  // The entry flow passes R3AP as the token in both directions, so a conversion from B4LT is
  // priced at the R3AP rate too.
  const rate = useTokenRate(token)
  const { R3AP, B4LT } = useAppSelector(selectNetworkMZDTokens)
  // The route doesn't name the direction. A first clause addressed to the R3AP contract means that
  // R3AP is given up; any other target is taken as B4LT to R3AP. Whoever builds the clauses must
  // keep that order.
  const isFromR3ap = AddressUtils.compareAddresses(transactionClauses[0]?.to, R3AP.address)
  const [from, to] = isFromR3ap ? [R3AP, B4LT] : [B4LT, R3AP]
  // Formatted for the reader's locale, and used for display, analytics and the result.
  // Calculations go back to params.amount, since formatted text may hold separators and fewer
  // digits.
  const amount = tokenText(BigNutils(params.amount), SHOWN_DIGITS, formatLocale)
  // Shared by the success and the failure event, so that both describe a conversion in the same
  // terms.
  const properties = { from: from.symbol, to: to.symbol, amount }
  // Pops back to the home screen, because the clauses and the amount belong to the situation in
  // which they were prepared.
  useLeaveOnSwitch(() => navigation.dispatch(StackActions.popTo(Routes.HOME)))

  const end = usePaymentEnd(
    {},
    {
      // Runs when the transaction has been sent, which doesn't yet mean that it succeeded on the
      // chain. The result therefore carries the transaction's id and its last valid block, with
      // which the next page can wait for the outcome.
      onSent: (sent, txId) => {
        track(AnalyticsEvent.CONVERT_R3AP_B4LT_SUCCESS, properties)
        const result: ConversionResult = { txId, lastValidBlock: lastValidBlockOf(sent), amount, from, to }
        // Replacing rather than pushing takes this screen off the stack, so going back can't
        // return to a conversion that was already sent.
        navigation.dispatch(
          StackActions.replace(Routes.TOKEN_DETAILS, { token, mossbayConversionResult: result }),
        )
      },
    },
  )
  // The handlers from the payment end are spread in first, so the failure handler written after
  // them wins over one of the same name.
  const transaction = useTransactionScreen({
    clauses: transactionClauses,
    // Without it the history would say nothing of a conversion that no node has answered for.
    record: { kind: 'dapp' },
    ...end,
    onTransactionFailure: () => track(AnalyticsEvent.CONVERT_R3AP_B4LT_FAILED, properties),
  })
  // The fiat value is left out while there is no rate. For it the amount is turned back into base
  // units: 2 whole tokens become 2 followed by 18 zeros, and DECIMALS tells the helper how to read
  // that number.
  return (
    <Layout
      safeAreaTestID="ConvertTransactionScreen"
      title={LL.BTN_CONVERT()}
      showSelectedNetwork
      body={
        <BaseView gap={16}>
          <TransferTokenCardGroup fromToken={from} toToken={to} />
          <BaseView bg={colors.card} borderRadius={12} p={16} gap={16}>
            <BaseText typographyFont="buttonPrimary" role="heading">
              {LL.DETAILS()}
            </BaseText>
            <BaseView gap={4}>
              <BaseText typographyFont="captionMedium" color={colors.subtitle}>
                {LL.SEND_AMOUNT()}
              </BaseText>
              <BaseView flexDirection="row" flexWrap="wrap" alignItems="center" gap={8}>
                <BaseText typographyFont="subSubTitle" testID="ConvertTransactionScreen-amount">
                  {`${amount} ${from.symbol}`}
                </BaseText>
                {rate ? (
                  <FiatBalance
                    prefix="≈ "
                    typographyFont="bodyMedium"
                    color={colors.subtitle}
                    balances={[
                      BalanceUtils.getFiatBalance(
                        BigNutils(params.amount).addTrailingZeros(DECIMALS).toString,
                        rate,
                        DECIMALS,
                      ),
                    ]}
                  />
                ) : null}
              </BaseView>
            </BaseView>
          </BaseView>
          <TransactionFees transaction={transaction} />
          <IdentityPrompt check={transaction} />
        </BaseView>
      }
      footer={<ConfirmTransactionButton transaction={transaction} />}
    />
  )
}
