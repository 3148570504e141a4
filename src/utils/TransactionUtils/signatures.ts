import { abi } from '@/chainkit/abi'
import { abis } from '@/constants/abis'

const selectorOf = (fragment: ConstructorParameters<typeof abi.Function>[0]): string =>
  new abi.Function(fragment).signature

const { QXP180, QXP181, RouterV2, UniswapRouterV2, UniswapPairV2 } = abis

export const TRANSFER_SIG = selectorOf(QXP180.transfer)
export const NFT_TRANSFER_SIG = selectorOf(QXP181.transferFrom)
export const SWAP_EXACT_QSK_FOR_TOKENS_SIG = selectorOf(RouterV2.swapExactQSKForTokens)
export const SWAP_QSK_FOR_EXACT_TOKENS_SIG = selectorOf(RouterV2.swapQSKForExactTokens)
export const SWAP_EXACT_TOKENS_FOR_TOKENS_SIG = selectorOf(RouterV2.swapExactTokensForTokens)
export const SWAP_TOKENS_FOR_EXACT_QSK_SIG = selectorOf(RouterV2.swapTokensForExactQSK)
export const SWAP_EXACT_TOKENS_FOR_QSK_SIG = selectorOf(RouterV2.swapExactTokensForQSK)
export const SWAP_EXACT_ETH_FOR_TOKENS_SIG = selectorOf(UniswapRouterV2.swapExactETHForTokens)
export const SWAP_EXACT_TOKENS_FOR_ETH_SIG = selectorOf(UniswapRouterV2.swapExactTokensForETH)
export const SWAP_EVENT_SIG = new abi.Event(UniswapPairV2.SwapEvent).signature
/** Fungible and non-fungible transfers share it. */
export const TRANSFER_EVENT_SIG = new abi.Event(QXP180.TransferEvent).signature
