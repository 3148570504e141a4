import { Interface } from 'ethers'
import { describe, expect, it } from 'vitest'
import { type Clause, ClauseType, type FungibleToken, type InterpretedClause } from '@/types'
import { TransactionUtils } from '.'

const { interpretClauses, decodeSwapTransferAmounts } = TransactionUtils

const address = (digits: string) => `0x${digits.repeat(20)}`
const ROUTER = address('d4')
const ME = address('a1')
const PATH = [address('c1'), address('c2'), address('c3')]
const LISTED: FungibleToken = {
  name: 'Listed',
  symbol: 'LST',
  address: address('c1'),
  decimals: 18,
  custom: false,
  icon: '',
}

const SWAPS: [name: string, type: ClauseType, amounts: number][] = [
  ['swapExactQSKForTokens', ClauseType.SWAP_QSK_FOR_TOKENS, 1],
  ['swapQSKForExactTokens', ClauseType.SWAP_QSK_FOR_TOKENS, 1],
  ['swapTokensForExactQSK', ClauseType.SWAP_TOKENS_FOR_QSK, 2],
  ['swapExactTokensForQSK', ClauseType.SWAP_TOKENS_FOR_QSK, 2],
  ['swapExactETHForTokens', ClauseType.SWAP_QSK_FOR_TOKENS, 1],
  ['swapExactTokensForETH', ClauseType.SWAP_TOKENS_FOR_QSK, 2],
  ['swapExactTokensForTokens', ClauseType.SWAP_TOKENS_FOR_TOKENS, 2],
]

const contracts = new Interface([
  'function transfer(address to, uint256 amount)',
  'event Swap(address indexed sender, uint256 a, uint256 b, uint256 c, uint256 d, address indexed to)',
  ...SWAPS.map(
    ([name, , amounts]) =>
      `function ${name}(${'uint256,'.repeat(amounts)} address[] path, address to, uint256 deadline)`,
  ),
])

function swapClause(name: string, path = PATH, value = '0x0'): Clause {
  const amounts = SWAPS.find(([known]) => known === name)?.[2] ?? 0
  const data = contracts.encodeFunctionData(name, [...Array(amounts).fill(5), path, ME, 99])
  return { to: ROUTER, value, data }
}

const transferOf = (token: string): Clause => ({
  to: token,
  value: '0x0',
  data: contracts.encodeFunctionData('transfer', [ME, 1000]),
})

describe('interpretClauses', () => {
  it.each(SWAPS)('recognises %s', (name, type) => {
    const clause = swapClause(name)
    expect(interpretClauses([clause], [])).toEqual([{ ...clause, type, to: ME, path: PATH }])
  })

  it('puts payments of the coin first, the last one before the others', () => {
    const pay: Clause = { to: ME, value: '100', data: '0x' }
    const token = transferOf(LISTED.address.toUpperCase().replace('0X', '0x'))
    const swap = swapClause('swapExactQSKForTokens', PATH, '0xc8')
    const interpreted = interpretClauses([pay, token, swap], [LISTED])
    expect(interpreted.map(({ type, tokenSymbol, amount, to }) => [type, tokenSymbol, amount, to])).toEqual([
      [ClauseType.TRANSFER, 'QSK', 200, ROUTER],
      [ClauseType.TRANSFER, 'QSK', 100, ME],
      [ClauseType.TRANSFER, 'LST', 1000, ME],
      [ClauseType.SWAP_QSK_FOR_TOKENS, undefined, undefined, ME],
    ])
  })

  it('never fails on what it does not know', () => {
    const unlisted = transferOf(address('ee'))
    const damaged = { ...swapClause('swapExactTokensForTokens'), data: '0x38ed1739ff' }
    const deployment: Clause = { to: null, value: 'nonsense', data: '' }
    expect(interpretClauses([unlisted, damaged, deployment], [LISTED])).toEqual([
      { ...unlisted, type: ClauseType.CONTRACT_CALL },
      { ...damaged, type: ClauseType.CONTRACT_CALL },
      { ...deployment, type: ClauseType.DEPLOY_CONTRACT, data: '0x' },
    ])
    expect(interpretClauses([{ to: ME, value: 0, data: '0x' }], [])).toEqual([])
    expect(interpretClauses([], [])).toEqual([])
  })
})

describe('decodeSwapTransferAmounts', () => {
  const swapEvent = (...amounts: number[]) => contracts.encodeEventLog('Swap', [ROUTER, ...amounts, ME])
  const receipt = (...events: { topics: string[]; data: string }[]) => ({
    outputs: [{ events: [{ topics: [address('00')], data: '0x' }] }, { events }],
  })
  const interpret = (name: string, path: string[]): InterpretedClause[] =>
    interpretClauses([swapClause(name, path)], [])

  it('reads each side from the swap that paid it', () => {
    const direct = PATH.slice(0, 2)
    const first = swapEvent(0, 10, 20, 0)
    const second = swapEvent(20, 0, 0, 30)
    const amounts = (name: string, path: string[], ...events: (typeof first)[]) =>
      Object.values(decodeSwapTransferAmounts(interpret(name, path), receipt(...events)))
    expect(amounts('swapExactQSKForTokens', direct, first)).toEqual(['10', '0x0', '20', PATH[1]])
    expect(amounts('swapExactTokensForQSK', direct, first)).toEqual(['10', PATH[0], '20', '0x0'])
    expect(amounts('swapExactTokensForTokens', direct, first)).toEqual(['10', PATH[0], '20', PATH[1]])
    expect(amounts('swapExactTokensForTokens', PATH, first, second)).toEqual(['10', PATH[0], '30', PATH[2]])
    // Through a token in the middle, which is not what the user gets
    expect(amounts('swapExactQSKForTokens', PATH, first, second)).toEqual(['10', '0x0', '30', PATH[2]])
  })

  it('fails rather than guess', () => {
    const swap = interpret('swapExactTokensForQSK', PATH)
    const event = swapEvent(1, 0, 0, 1)
    const cases: [InterpretedClause[], Parameters<typeof decodeSwapTransferAmounts>[1], string][] = [
      [[...swap, ...swap], receipt(event), 'Transaction is not a swap transaction'],
      [[], receipt(event), 'Transaction is not a swap transaction'],
      [swap, {}, 'Could not find transaction outputs'],
      [swap, receipt(), 'Could not find or decode swap events'],
      [interpret('swapExactTokensForQSK', [ME]), receipt(event), 'Invalid swap clause path'],
    ]
    for (const [clauses, outcome, message] of cases) {
      expect(() => decodeSwapTransferAmounts(clauses, outcome)).toThrow(message)
    }
    expect(() => TransactionUtils.validateSwapEvents([], 2)).toThrow('Invalid swap event count, expected 2')
  })
})
