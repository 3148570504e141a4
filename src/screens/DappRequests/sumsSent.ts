import { QSK } from '@/constants/tokens'
import type { Clause } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { HexUtils } from '@/utils/HexUtils'
import { decodeTokenTransferClause, isTokenTransferClause } from '@/utils/TransactionUtils/transfers'

export interface SumSent {
  tokenAddress: string
  /** In base units. Absent when a transfer of the token can't be read: it may be any sum. */
  amount?: bigint
}

/** What the clauses send in all, coins for contracts included: one entry for each token, the coin first. */
export function sumsSent(clauses: readonly Clause[]): SumSent[] {
  const coins = clauses.reduce((sum, { value }) => sum + BigNutils(value).toBigInt, 0n)
  const tokens = new Map<string, bigint | undefined>()
  for (const clause of clauses) {
    if (!clause.to || !isTokenTransferClause(clause)) continue
    const token = HexUtils.normalize(clause.to)
    const amount = decodeTokenTransferClause(clause)?.amount
    const before = tokens.has(token) ? tokens.get(token) : 0n
    tokens.set(token, amount === undefined || before === undefined ? undefined : before + BigInt(amount))
  }
  const sums: SumSent[] = coins > 0n ? [{ tokenAddress: QSK.address, amount: coins }] : []
  for (const [tokenAddress, amount] of tokens) if (amount !== 0n) sums.push({ tokenAddress, amount })
  return sums
}
