/*
 * Checks the hand-written ABI fragments against known selectors and event topics. Both are hashes
 * over the name and the parameter types, so a misspelt name or a wrong type in a fragment changes
 * the result and fails its row. Parameter names and `indexed` marks are not hashed and go
 * unnoticed here.
 */
import { expect, it } from 'vitest'
import { abi } from '@/chainkit/abi'
import { abis } from '@/constants/abis'

// Selectors and topics as published for these standards.
it.each([
  [abis.QXP180.transfer, '0xa9059cbb'],
  [abis.QXP180.transferFrom, '0x23b872dd'],
  [abis.QXP181.transferFrom, '0x23b872dd'],
  [abis.QXP180.balanceOf, '0x70a08231'],
  [abis.QXP181.tokenURI, '0xc87b56dd'],
  [abis.QXP181.setApprovalForAll, '0xa22cb465'],
  [abis.UniswapRouterV2.swapExactETHForTokens, '0x7ff36ab5'],
  [abis.UniswapRouterV2.swapExactTokensForETH, '0x18cbafe5'],
  [abis.UniswapRouterV2.swapTokensForExactETH, '0x4a25d94a'],
  [abis.UniswapRouterV2.swapETHForExactTokens, '0xfb3bdb41'],
  [abis.UniswapRouterV2.removeLiquidityETHWithPermit, '0xded9382a'],
  [abis.UniswapRouterV2.addLiquidityETH, '0xf305d719'],
  [abis.RouterV2.addLiquidity, '0xe8e33700'],
  [abis.RouterV2.removeLiquidityWithPermit, '0x2195995c'],
  [abis.RouterV2.swapExactTokensForTokens, '0x38ed1739'],
  [abis.RouterV2.swapTokensForExactTokens, '0x8803dbee'],
])('writes the interface of $name', (fragment, selector) => {
  // A selector is the first four bytes of the hash. Tokens and NFTs share the one of
  // `transferFrom`, so it cannot tell them apart.
  expect(new abi.Function(fragment).signature).toBe(selector)
})

it.each([
  [abis.QXP180.TransferEvent, '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef'],
  [abis.QXP181.TransferEvent, '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef'],
  [abis.UniswapPairV2.SwapEvent, '0xd78ad95fa46c994b6551d0da85fc275fe613ce37657fb8d5e3d130840159d822'],
  [abis.UniswapPairV2.SyncEvent, '0x1c411e9a96e071241c2f21f7726b17ae89e3cab4c78be50e062b03a9fffbbad1'],
])('writes the event $name', (fragment, topic) => {
  // Events keep the whole 32-byte hash as topic 0.
  expect(new abi.Event(fragment).signature).toBe(topic)
})
