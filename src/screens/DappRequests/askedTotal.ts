import { clauseType, wholeAmount } from '@/components/Activity/clausePage'
import { type Clause, ClauseType } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import type { AskedContext } from './askedClauses'
import { sumsSent } from './sumsSent'

/** One line of what several clauses send in all. */
export interface AskedSum {
  /** Stands before the first line. */
  label?: string
  sum: string
}

/** Nothing for a single clause, which says it itself. */
export function askedTotal(clauses: readonly Clause[], { tokens, LL, locale }: AskedContext): AskedSum[] {
  if (clauses.length < 2) return []
  return sumsSent(clauses).map(({ tokenAddress, amount }, index) => {
    const token = tokens.find(({ address }) => AddressUtils.compareAddresses(address, tokenAddress))
    const name = token?.symbol ?? AddressUtils.humanAddress(tokenAddress)
    // How much it is depends on the token's decimals: no number is better than one that looks small.
    const sum =
      token && amount !== undefined
        ? `${wholeAmount(BigNutils(amount).toHuman(token.decimals).toString, locale)} ${name}`
        : `${clauseType(ClauseType.TRANSFER, LL)}: ${name}`
    return { label: index === 0 ? LL.SEND_AMOUNT() : undefined, sum }
  })
}
