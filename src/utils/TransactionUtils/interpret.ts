import { QSK } from '@/constants/tokens'
import { type Clause, ClauseType, type FungibleToken, type InterpretedClause } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { decodeContractCall } from './swapClauses'
import { decodeTokenTransferClause, type TokenTransfer } from './transfers'

/** The transfer, if the clause is one of this token. */
export const decodeAsTokenTransferClause = (clause: Clause, token: FungibleToken): TokenTransfer | null =>
  clause.to?.toLowerCase() === token.address ? decodeTokenTransferClause(clause) : null

export function interpretContractCall(clause: Clause, tokens: readonly FungibleToken[]): InterpretedClause[] {
  if (!clause.data || clause.data === '0x') return []
  for (const token of tokens) {
    const transfer = decodeAsTokenTransferClause(clause, token)
    if (transfer) {
      const amount = Number(transfer.amount)
      const { to } = transfer
      const exactAmount = BigNutils(transfer.amount).toHuman(token.decimals).toString
      const type = ClauseType.TRANSFER
      return [{ ...clause, type, tokenSymbol: token.symbol, amount, exactAmount, to, data: '0x' }]
    }
  }
  return [decodeContractCall(clause) ?? { ...clause, type: ClauseType.CONTRACT_CALL }]
}

export const interpretContractClause = (
  clause: Clause,
  tokens: readonly FungibleToken[],
): InterpretedClause[] =>
  clause.to
    ? interpretContractCall(clause, tokens)
    : [{ ...clause, type: ClauseType.DEPLOY_CONTRACT, data: clause.data || '0x' }]

/**
 * What the clauses do, for display only. Payments of the coin come first. Never
 * fails, whatever the clauses hold.
 */
export function interpretClauses(
  clauses: readonly Clause[],
  tokens: readonly FungibleToken[],
): InterpretedClause[] {
  const interpreted: InterpretedClause[] = []
  for (const clause of clauses) {
    interpreted.push(...interpretContractClause(clause, tokens))
    const amount = BigNutils(clause.value).toNumber
    if (amount) {
      const type = ClauseType.TRANSFER
      const exactAmount = BigNutils(clause.value).toHuman(QSK.decimals).toString
      interpreted.unshift({ ...clause, type, tokenSymbol: QSK.symbol, amount, exactAmount, data: '0x' })
    }
  }
  return interpreted
}
