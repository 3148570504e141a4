import { useEffect, useMemo, useState } from 'react'
import { updateAccountBalances } from '@/chain/balances/updateAccountBalances'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import type { Routes } from '@/constants/routes'
import { QSK, ZEMT } from '@/constants/tokens'
import { usePaymentEnd } from '@/dapps/usePaymentEnd'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectBalanceForToken } from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { useTransactionScreen } from '@/transactions/useTransactionScreen'
import { AnalyticsEvent, ERROR_EVENTS } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { warn } from '@/utils/logger'
import { prepareFungibleClause } from '@/utils/TransactionUtils/transferClauses'
import type { SendRouteParams } from '../routeParams'
import { settleAmount } from './settleAmount'

const { compareAddresses } = AddressUtils

/** Sends the transfer, lowered by its fee where that is due in the same token and wouldn't fit beside it. */
export function useSendTransfer({
  token,
  amount: entered,
  address,
  navigation: replacement,
  requestKey,
}: SendRouteParams[typeof Routes.TRANSACTION_SUMMARY_SEND]) {
  const dispatch = useAppDispatch()
  const { type: networkType } = useAppSelector(selectSelectedNetwork)
  const stored = useAppSelector(state => selectBalanceForToken(state, token.address))
  const balance = stored?.balance ?? token.balance.balance
  const isGasToken = compareAddresses(token.address, ZEMT.address)
  const isNative = isGasToken || compareAddresses(token.address, QSK.address)

  // An earlier send may have gone through since the token was picked.
  const morvek = useSteadyMorvek()
  const sender = useAppSelector(selectSelectedAccount).address
  useEffect(() => {
    dispatch(updateAccountBalances(morvek, sender)).catch(cause =>
      warn(ERROR_EVENTS.SEND, 'Balances not refreshed', cause),
    )
  }, [dispatch, morvek, sender])

  const [amount, setAmount] = useState(entered)
  const clauses = useMemo(() => prepareFungibleClause(amount, token, address), [amount, token, address])

  const payment = {
    event: {
      medium: AnalyticsEvent.SEND,
      subject: isNative ? AnalyticsEvent.NATIVE_TOKEN : AnalyticsEvent.TOKEN,
      context: AnalyticsEvent.SEND,
    },
    replacement,
  } as const
  const screen = useTransactionScreen({
    clauses,
    record: { kind: 'transfer', requestKey },
    ...payment,
    ...usePaymentEnd(payment),
    autoZEMTFallback: false,
  })
  const { isDelegated, isEnoughGas, selectedDelegationToken: feeToken, gasOptions, fallbackToZEMT } = screen
  const { maxFee } = gasOptions[screen.selectedFeeOption]

  /** What is left to send with the fee in that token; nothing where a lower amount doesn't help. */
  const settle = (symbol: string) => {
    const fee = screen.maxFees[symbol]
    // Whoever waits for a payment waits for all of it.
    if (!fee || requestKey !== undefined) return undefined
    return settleAmount({ entered, token, balance, feeToken: symbol, maxFee: fee, networkType })
  }

  // Whoever pays the fee in another way can send all that was entered again.
  const feePayment = `${feeToken} ${isDelegated}`
  const [settledFor, setSettledFor] = useState(feePayment)
  if (settledFor !== feePayment) {
    setSettledFor(feePayment)
    setAmount(entered)
  }

  const isSponsored = isDelegated && feeToken === ZEMT.symbol
  const lacksFee = !isSponsored && !isEnoughGas
  const settled = lacksFee && !screen.isFirstTimeLoadingFees ? settle(feeToken) : undefined
  // biome-ignore lint/correctness/useExhaustiveDependencies: made anew at each drawing
  useEffect(() => {
    if (!lacksFee) return
    if (settled === undefined) fallbackToZEMT()
    setAmount(settled ?? entered)
  }, [lacksFee, settled, entered, feeToken])

  // Sending all of a token must not rule out paying the fee with it: the amount gives way.
  const hasEnoughBalanceOnToken = Object.fromEntries(
    Object.entries(screen.hasEnoughBalanceOnToken).map(([symbol, isEnough]) => [
      symbol,
      isEnough || settle(symbol) !== undefined,
    ]),
  )
  const hasEnoughBalanceOnAny = Object.values(hasEnoughBalanceOnToken).includes(true)
  const isOverBalance = BigNutils(amount).addTrailingZeros(token.decimals).isBiggerThan(balance)
  const isDisabledButtonState = screen.isDisabledButtonState || isOverBalance
  return {
    ...screen,
    hasEnoughBalanceOnToken,
    hasEnoughBalanceOnAny,
    isDisabledButtonState,
    isOverBalance,
    amount,
    maxFee,
  }
}
