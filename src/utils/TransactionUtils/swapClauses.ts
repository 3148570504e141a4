import type { AbiParameter } from '@/chainkit/abi'
import { abis } from '@/constants/abis'
import { type Clause, ClauseType, type InterpretedClause } from '@/types'
import { decodeArguments } from './decode'
import {
  SWAP_EXACT_ETH_FOR_TOKENS_SIG,
  SWAP_EXACT_QSK_FOR_TOKENS_SIG,
  SWAP_EXACT_TOKENS_FOR_ETH_SIG,
  SWAP_EXACT_TOKENS_FOR_QSK_SIG,
  SWAP_EXACT_TOKENS_FOR_TOKENS_SIG,
  SWAP_QSK_FOR_EXACT_TOKENS_SIG,
  SWAP_TOKENS_FOR_EXACT_QSK_SIG,
} from './signatures'

export type SwapClauseType =
  ClauseType.SWAP_QSK_FOR_TOKENS | ClauseType.SWAP_TOKENS_FOR_QSK | ClauseType.SWAP_TOKENS_FOR_TOKENS

const SWAP_TYPES: ClauseType[] = [
  ClauseType.SWAP_QSK_FOR_TOKENS,
  ClauseType.SWAP_TOKENS_FOR_QSK,
  ClauseType.SWAP_TOKENS_FOR_TOKENS,
]

/** The swap form of a call to the router function with this selector; null for any other clause. */
export function decodeAMMClause(
  clause: Clause,
  inputs: readonly AbiParameter[],
  selector: string,
  type: SwapClauseType,
): InterpretedClause | null {
  const decoded = decodeArguments(clause, inputs, selector)
  if (!decoded) return null
  const path = Array.isArray(decoded.path) ? decoded.path.map(String) : []
  return { ...clause, type, to: String(decoded.to), path }
}

type SwapDecoder = (clause: Clause) => InterpretedClause | null

const decoder =
  (fragment: { inputs: readonly AbiParameter[] }, selector: string, type: SwapClauseType): SwapDecoder =>
  clause =>
    decodeAMMClause(clause, fragment.inputs, selector, type)

const { RouterV2, UniswapRouterV2 } = abis
const { SWAP_QSK_FOR_TOKENS, SWAP_TOKENS_FOR_QSK, SWAP_TOKENS_FOR_TOKENS } = ClauseType

export const swapDecoders = {
  decodeSwapExactQSKForTokensClause: decoder(
    RouterV2.swapExactQSKForTokens,
    SWAP_EXACT_QSK_FOR_TOKENS_SIG,
    SWAP_QSK_FOR_TOKENS,
  ),
  decodeSwapQSKForExactTokensClause: decoder(
    RouterV2.swapQSKForExactTokens,
    SWAP_QSK_FOR_EXACT_TOKENS_SIG,
    SWAP_QSK_FOR_TOKENS,
  ),
  decodeSwapTokensForExactQSKClause: decoder(
    RouterV2.swapTokensForExactQSK,
    SWAP_TOKENS_FOR_EXACT_QSK_SIG,
    SWAP_TOKENS_FOR_QSK,
  ),
  decodeSwapExactTokensForQSKClause: decoder(
    RouterV2.swapExactTokensForQSK,
    SWAP_EXACT_TOKENS_FOR_QSK_SIG,
    SWAP_TOKENS_FOR_QSK,
  ),
  decodeSwapExactETHForTokensClause: decoder(
    UniswapRouterV2.swapExactETHForTokens,
    SWAP_EXACT_ETH_FOR_TOKENS_SIG,
    SWAP_QSK_FOR_TOKENS,
  ),
  decodeSwapExactTokensForETHClause: decoder(
    UniswapRouterV2.swapExactTokensForETH,
    SWAP_EXACT_TOKENS_FOR_ETH_SIG,
    SWAP_TOKENS_FOR_QSK,
  ),
  decodeSwapExactTokensForTokensClause: decoder(
    RouterV2.swapExactTokensForTokens,
    SWAP_EXACT_TOKENS_FOR_TOKENS_SIG,
    SWAP_TOKENS_FOR_TOKENS,
  ),
}

export function decodeContractCall(clause: Clause): InterpretedClause | null {
  for (const decode of Object.values(swapDecoders)) {
    const swap = decode(clause)
    if (swap) return swap
  }
  return null
}

export const isSwapClause = ({ type }: InterpretedClause): boolean => SWAP_TYPES.includes(type)

export const isSwapTransaction = (clauses: readonly InterpretedClause[]): boolean =>
  clauses.filter(isSwapClause).length === 1
