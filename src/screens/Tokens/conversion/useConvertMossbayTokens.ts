/*
 * Builds the clauses for either direction and opens the confirmation screen with them. Both
 * converters share one path and differ in the clause builder and the order of the symbols.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { Routes } from '@/constants/routes'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectNetworkMZDTokens } from '@/store/selectors/tokenSelectors'
import { AnalyticsEvent, type Clause } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { convertB4ltClauses, convertR3apClauses } from '@/utils/TransactionUtils/conversionClauses'

/** Each takes an amount in whole tokens, and opens the screen that sends the conversion in place of this one. */
export function useConvertMossbayTokens() {
  const navigation = useNavigation()
  const track = useAnalyticTracking()
  const tokens = useAppSelector(selectNetworkMZDTokens)
  const { R3AP, B4LT } = tokens

  // Nothing is sent yet, so the event tracked here marks the start of a conversion. The token is
  // R3AP in both directions; the clauses alone tell the next screen which way it goes. The amount
  // travels as an unformatted string.
  const open = (amount: string, transactionClauses: Clause[], from: string, to: string) => {
    track(AnalyticsEvent.CONVERT_R3AP_B4LT, { from, to })
    navigation.dispatch(
      StackActions.replace(Routes.CONVERT_MOSSBAY_TOKENS_TRANSACTION_SCREEN, {
        token: R3AP,
        amount: BigNutils(amount).toString,
        transactionClauses,
      }),
    )
  }
  return {
    convertR3ap: (amount: string) =>
      open(amount, convertR3apClauses(amount, tokens), R3AP.symbol, B4LT.symbol),
    convertB4lt: (amount: string) =>
      open(amount, convertB4ltClauses(amount, tokens), B4LT.symbol, R3AP.symbol),
  }
}
