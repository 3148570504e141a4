import { expect, it } from 'vitest'
import { partyName } from './partyName'
import { removeInvalidCharacters } from './removeInvalidCharacters'

it('reads amounts typed or pasted in any notation', () => {
  const cases: Record<string, string> = {
    '1.5': '1.5',
    '1,5': '1.5',
    '.': '0.',
    ',5': '0.5',
    '1.2.3': '1.23',
    '1.2,': '1.2',
    // A thousand can't be told from a fraction: every mark alone separates the fraction.
    '1,234': '1.234',
    '1.234': '1.234',
    '1,234.56': '1234.56',
    '1.234,56': '1234.56',
    '1,234,567': '1234567',
    '12.345.678,9': '12345678.9',
    "1'234.5 QSK": '1234.5',
    '-7': '7',
    abc: '',
    'QSK 1,234.5': '1234.5',
  }
  for (const [typed, amount] of Object.entries(cases)) expect(removeInvalidCharacters(typed)).toBe(amount)
  for (const typed of ['1e3', '0x10', '1.5e-7', '2 QSK 3'])
    expect(removeInvalidCharacters(typed)).toBeUndefined()
})

it('names a party as its contact, else as an own visible account', () => {
  const address = `0x${'aB'.repeat(20)}`
  const named = (alias: string, of = address) => ({ alias, address: of.toLowerCase() })
  const other = named('Other', `0x${'1'.repeat(40)}`)
  expect(partyName(address, [other, named('Ada')], [named('Savings')])).toBe('Ada')
  expect(partyName(address, [other], [named('Savings')])).toBe('Savings')
  expect(partyName(address, [other], [])).toBeUndefined()
})
