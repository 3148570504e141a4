/*
 * Holds tokenLabel and labelled against one list of four tokens. The unlisted tokens share a
 * single address, so its short form in a result shows that a symbol was refused.
 */
import { expect, it } from 'vitest'
import { QSK, R3AP } from '@/constants/tokens'
import { labelled, tokenLabel } from './tokenLabel'

const address = `0x5e5e${'0'.repeat(32)}5e5e`
const SHORT = '0x5e5e…5e5e'
const USDC = { ...R3AP, address: `0x${'c0'.repeat(20)}`, symbol: 'USDC', name: 'Bridged USDC' }
const SOL = { ...USDC, address: `0x${'50'.repeat(20)}`, symbol: 'SOL' }
const listed = [QSK, R3AP, USDC, SOL]

// 'S0L', 'so1' and 'SOI' all fold to 'sol', like the listed SOL. '000QSK' loses its leading digits
// and is then QSK, and 'ABCDEFGHIJKLM' is one character over the limit of 12.
it.each([
  'QSK',
  ' qsk\n',
  'Q\u200bS\u202eK',
  'ＱＳＫ',
  'QSК',
  'QSK.',
  'Q.S.K',
  'QSK✓',
  'QSK. Claim at qsk-drop.example',
  'R3 AP',
  'S0L',
  'so1',
  'SOI',
  '\u3164',
  '',
  'a--b',
  'Ünï 🪙',
  'ABCDEFGHIJKLM',
  '000',
  '000.QSK',
  '000QSK',
])('an unlisted token that calls itself %j goes by its address', symbol => {
  expect(tokenLabel({ symbol, address }, listed)).toBe(SHORT)
})

// '1INCH' passes because neither 'INCH' nor the whole symbol folds to a listed one.
it.each(['QSKX', 'USDC.e', 'vQSK', 'QSK-LP', 'ABCDEFGHIJKL', '1INCH'])('%s stays', symbol => {
  expect(tokenLabel({ symbol, address }, listed)).toBe(symbol)
})

it('a listed token has the symbol of the list, whatever its contract says', () => {
  // Addresses match in either letter case; only the prefix is put back to '0x'.
  const token = { symbol: 'QSK', name: 'Reward', address: R3AP.address.toUpperCase().replace('0X', '0x') }
  expect(labelled(token, listed)).toMatchObject({ symbol: 'R3AP', name: 'Reward' })
})

it.each([
  ['vQSK', 'Vault QSK', 'Vault QSK'],
  ['GOLD', 'Oskаne', 'GOLD'],
  ['GOLD', '0SKANE', 'GOLD'],
  ['GOLD', 'Oskane (QSK)', 'GOLD'],
  ['GOLD', 'Bridged-USDC', 'GOLD'],
  ['GOLD', '5,000 QSK', 'GOLD'],
  ['QSK.', 'The one and only', SHORT],
])('%s with the name %j is called %s', (symbol, name, shown) => {
  expect(labelled({ symbol, name, address }, listed).name).toBe(shown)
})
