import { type Activity, ActivityType, type Clause } from '@/types'
import { TransactionUtils } from '@/utils/TransactionUtils'

const TRANSACTION_TYPES: ActivityType[] = [
  ActivityType.TRANSFER_QSK,
  ActivityType.TRANSFER_NFT,
  ActivityType.DAPP_TRANSACTION,
]

/** Whether the activity stands for a transaction on the chain. */
const isTransactionActivity = ({ type, isTransaction }: Activity): boolean =>
  TRANSACTION_TYPES.includes(type) || !!isTransaction

/** A second clause is ignored: it can pay a fee beside the transfer. */
function getActivityTypeFromClause(clauses: readonly Clause[]): ActivityType {
  const [first] = clauses
  if (!first || clauses.length > 2) return ActivityType.DAPP_TRANSACTION
  if (TransactionUtils.isTokenTransferClause(first)) return ActivityType.TRANSFER_FT
  if (TransactionUtils.isQSKtransferClause(first)) return ActivityType.TRANSFER_QSK
  if (TransactionUtils.isNFTTransferClause(first)) return ActivityType.TRANSFER_NFT
  return ActivityType.DAPP_TRANSACTION
}

/** Who receives: for a token or an NFT the recipient inside the call, not the contract. */
function getDestinationAddressFromClause(clause: Clause): string | undefined {
  if (TransactionUtils.isTokenTransferClause(clause)) {
    return TransactionUtils.decodeTokenTransferClause(clause)?.to
  }
  if (TransactionUtils.isNFTTransferClause(clause)) {
    return TransactionUtils.decodeNonFungibleTokenTransferClause(clause)?.to
  }
  return clause.to ?? undefined
}

export const ActivityUtils = {
  isTransactionActivity,
  getActivityTypeFromClause,
  getDestinationAddressFromClause,
}
