import { clauseType, wholeAmount } from '@/components/Activity/clausePage'
import { QSK } from '@/constants/tokens'
import type { TranslationFunctions } from '@/i18n'
import { type Clause, ClauseType, type FungibleToken } from '@/types'
import { TransactionUtils } from '@/utils/TransactionUtils'

export interface AskedClause {
  /** An amount with its token; for a call that is no payment, its kind. */
  title: string
  /** The whole address that receives it, or that is called. */
  to?: string
}

type Context = { tokens: readonly FungibleToken[]; LL: TranslationFunctions; locale: string }

/** What each clause does, in the order in which they are signed. A clause that pays and calls does two things. */
export const askedClauses = (clauses: readonly Clause[], { tokens, LL, locale }: Context): AskedClause[] =>
  clauses.flatMap(clause => {
    const outcomes = TransactionUtils.interpretClauses([clause], tokens)
    // Signed as well, though it does nothing.
    if (outcomes.length === 0) return [{ title: `0 ${QSK.symbol}`, to: clause.to ?? undefined }]
    return outcomes.map(({ type, tokenSymbol, exactAmount, to }) => ({
      title:
        type === ClauseType.TRANSFER && exactAmount !== undefined
          ? `${wholeAmount(exactAmount, locale)} ${tokenSymbol}`
          : clauseType(type, LL),
      to: to ?? undefined,
    }))
  })
