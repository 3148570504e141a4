import { Interface } from 'ethers'
import { expect, it } from 'vitest'
import type { TranslationFunctions } from '@/i18n'
import { askedClauses } from './askedClauses'

const ME = `0x${'a1'.repeat(20)}`
const STRANGER = `0x${'5e'.repeat(20)}`
const UNKNOWN = `0x${'c4'.repeat(20)}`
const calls = new Interface([
  'function transfer(address, uint256)',
  'function transferFrom(address, address, uint256)',
  'function buy(uint256)',
])
const LL = {
  CONNECTED_APP_token_transfer: () => 'Token transfer',
  CONNECTED_APP_contract_call: () => 'Contract call',
} as unknown as TranslationFunctions

it.each([
  ['an unknown token', 'transfer', [STRANGER, 7], /^Token transfer: 0xc4c4/, STRANGER],
  ['an NFT', 'transferFrom', [ME, STRANGER, 7], /^Token transfer: 0xc4c4/, STRANGER],
  ['nothing', 'buy', [7], /^Contract call$/, UNKNOWN],
])('says who gets %s', (_, name, values, title, to) => {
  const clause = { to: UNKNOWN, value: '0x0', data: calls.encodeFunctionData(name, values) }
  const [asked] = askedClauses([clause], { tokens: [], LL, locale: 'en-US' })
  expect(asked?.title).toMatch(title)
  expect(asked?.to?.toLowerCase()).toBe(to)
})
