import { expect, it } from 'vitest'
import { QSK, R3AP } from '@/constants/tokens'
import { tokenLabel } from './tokenLabel'

const address = `0x5e5e${'0'.repeat(32)}5e5e`
const SHORT = '0x5e5e…5e5e'

it.each([
  ['QSK', SHORT],
  [' qsk\n', SHORT],
  ['Q\u200bS\u202eK', SHORT],
  ['ＱＳＫ', SHORT],
  ['R3 AP', SHORT],
  ['\u3164', SHORT],
  ['QSKX', 'QSKX'],
  ['Ünï 🪙', 'Ünï 🪙'],
])('an unlisted token that calls itself %j is shown as %s', (symbol, label) => {
  expect(tokenLabel({ symbol, address }, [QSK, R3AP])).toBe(label)
})

it('a listed token has the symbol of the list, whatever its contract says', () => {
  expect(
    tokenLabel({ symbol: 'QSK', address: R3AP.address.toUpperCase().replace('0X', '0x') }, [QSK, R3AP]),
  ).toBe('R3AP')
})
