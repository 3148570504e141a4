import * as interpretation from './interpret'
import * as signatures from './signatures'
import * as swapAmounts from './swapAmounts'
import {
  decodeAMMClause,
  decodeContractCall,
  isSwapClause,
  isSwapTransaction,
  swapDecoders,
} from './swapClauses'
import * as transactions from './transactions'
import * as transferClauses from './transferClauses'
import * as transfers from './transfers'

export const TransactionUtils = {
  ...signatures,
  ...transferClauses,
  ...transfers,
  ...transactions,
  ...interpretation,
  ...swapDecoders,
  decodeAMMClause,
  decodeContractCall,
  isSwapClause,
  isSwapTransaction,
  ...swapAmounts,
}
