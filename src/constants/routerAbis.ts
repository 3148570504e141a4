/*
 * Describes the functions of a swap router as typed fragments, once with the coin called QSK and
 * once with it called ETH. The shared parameter lists are pasted into the entries as text, so
 * their order is the order in which arguments are encoded. The second router is made from the
 * first by replacing text, and a mapped type follows the same renaming for the keys.
 */
import { type FunctionFragment, functions } from './abiFragments'

/**
 * Stops before the recipient and deadline, which each user appends; `COIN_LIQUIDITY` already
 * contains both.
 */
const LIQUIDITY = 'address tokenA, address tokenB, uint256 liquidity, uint256 amountAMin, uint256 amountBMin'
const COIN_LIQUIDITY =
  'address token, uint256 liquidity, uint256 amountTokenMin, uint256 amountQSKMin, address to, uint256 deadline'
const PERMIT = 'bool approveMax, uint8 v, bytes32 r, bytes32 s'
const TARGET = 'address[] path, address to, uint256 deadline'
const AMOUNTS = 'uint256[] amounts'
const COIN_OUTPUTS = 'uint256 amountToken, uint256 amountQSK'

/**
 * Each entry lists inputs, outputs and, where given, mutability. A selector is hashed from name
 * and input types, so renaming a function changes what is called, while renaming a parameter does
 * not.
 */
export const RouterV2 = functions({
  getAmountsOut: ['uint256 amountIn, address[] path', AMOUNTS],
  getAmountsIn: ['uint256 amountOut, address[] path', AMOUNTS],
  addLiquidity: [
    'address tokenA, address tokenB, uint256 amountADesired, uint256 amountBDesired, uint256 amountAMin, uint256 amountBMin, address to, uint256 deadline',
    'uint256 amountA, uint256 amountB, uint256 liquidity',
    'nonpayable',
  ],
  addLiquidityQSK: [
    'address token, uint256 amountTokenDesired, uint256 amountTokenMin, uint256 amountQSKMin, address to, uint256 deadline',
    `${COIN_OUTPUTS}, uint256 liquidity`,
    'payable',
  ],
  removeLiquidity: [
    `${LIQUIDITY}, address to, uint256 deadline`,
    'uint256 amountA, uint256 amountB',
    'nonpayable',
  ],
  removeLiquidityQSK: [COIN_LIQUIDITY, COIN_OUTPUTS, 'nonpayable'],
  removeLiquidityWithPermit: [
    `${LIQUIDITY}, address to, uint256 deadline, ${PERMIT}`,
    'uint256 amountA, uint256 amountB',
    'nonpayable',
  ],
  removeLiquidityQSKWithPermit: [`${COIN_LIQUIDITY}, ${PERMIT}`, COIN_OUTPUTS, 'nonpayable'],
  swapExactTokensForTokens: [`uint256 amountIn, uint256 amountOutMin, ${TARGET}`, AMOUNTS, 'nonpayable'],
  swapTokensForExactTokens: [`uint256 amountOut, uint256 amountInMax, ${TARGET}`, AMOUNTS, 'nonpayable'],
  swapExactQSKForTokens: [`uint256 amountOutMin, ${TARGET}`, AMOUNTS, 'payable'],
  swapTokensForExactQSK: [`uint256 amountOut, uint256 amountInMax, ${TARGET}`, AMOUNTS, 'nonpayable'],
  swapExactTokensForQSK: [`uint256 amountIn, uint256 amountOutMin, ${TARGET}`, AMOUNTS, 'nonpayable'],
  swapQSKForExactTokens: [`uint256 amountOut, ${TARGET}`, AMOUNTS, 'payable'],
})

/**
 * Replaces the first "QSK" only, which is enough because no key holds two: `swapExactQSKForTokens`
 * splits into "swapExact" and "ForTokens" and becomes `swapExactETHForTokens`. Other names pass
 * unchanged.
 */
type EtherName<Name extends string> = Name extends `${infer Head}QSK${infer Tail}`
  ? `${Head}ETH${Tail}`
  : Name
type EtherRouter = Record<EtherName<keyof typeof RouterV2>, FunctionFragment>

/** The same router, with the coin called as on the chain that it came from. */
export const UniswapRouterV2: EtherRouter = JSON.parse(JSON.stringify(RouterV2).replace(/QSK/g, 'ETH'))
