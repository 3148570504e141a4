import { clauseType, wholeAmount } from '@/components/Activity/clausePage'
import { QSK } from '@/constants/tokens'
import type { TranslationFunctions } from '@/i18n'
import { type Clause, ClauseType, type FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { TransactionUtils } from '@/utils/TransactionUtils'
import {
  decodeNonFungibleTokenTransferClause,
  decodeTokenTransferClause,
} from '@/utils/TransactionUtils/transfers'

export interface AskedClause {
  /** An amount with its token; for a call that is no payment, its kind. */
  title: string
  /** The whole address that receives it, or that is called. */
  to?: string
}

export type AskedContext = { tokens: readonly FungibleToken[]; LL: TranslationFunctions; locale: string }

/** Of a token that the wallet doesn't know, or of an NFT: whoever gets it would stand nowhere but in the data. */
function unknownTransfer(clause: Clause, LL: TranslationFunctions): AskedClause | undefined {
  const transfer = decodeTokenTransferClause(clause) ?? decodeNonFungibleTokenTransferClause(clause)
  if (!transfer || !clause.to) return undefined
  const title = `${clauseType(ClauseType.TRANSFER, LL)}: ${AddressUtils.humanAddress(clause.to)}`
  return { title, to: transfer.to }
}

/** What each clause does, in the order in which they are signed. A clause that pays and calls does two things. */
export const askedClauses = (
  clauses: readonly Clause[],
  { tokens, LL, locale }: AskedContext,
): AskedClause[] =>
  clauses.flatMap(clause => {
    const outcomes = TransactionUtils.interpretClauses([clause], tokens)
    // Signed as well, though it does nothing.
    if (outcomes.length === 0) return [{ title: `0 ${QSK.symbol}`, to: clause.to ?? undefined }]
    return outcomes.map(({ type, tokenSymbol, exactAmount, to }) => {
      if (type === ClauseType.TRANSFER && exactAmount !== undefined) {
        return { title: `${wholeAmount(exactAmount, locale)} ${tokenSymbol}`, to: to ?? undefined }
      }
      const unknown = type === ClauseType.CONTRACT_CALL ? unknownTransfer(clause, LL) : undefined
      return unknown ?? { title: clauseType(type, LL), to: to ?? undefined }
    })
  })
