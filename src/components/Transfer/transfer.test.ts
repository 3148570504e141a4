/*
 * Checks how typed and pasted text becomes a plain decimal, and how a party of a transfer gets its
 * name. Typing goes key by key through the `type` helper, while a paste is one longer text put
 * into an empty field; the cleaner tells them apart by the number of added characters. The tables
 * of cases run with both decimal signs, as their outcome must not depend on the user's format.
 */
import { expect, it } from 'vitest'
import { partyName } from './partyName'
import { removeInvalidCharacters } from './removeInvalidCharacters'

const SIGNS = ['.', ',']

/** Key by key, as the field shows each step. */
function type(text: string, sign: string): string {
  let amount = ''
  for (const key of text) {
    // The amount is kept with a dot but shown with the chosen sign, so 1.5 goes back in as "1,5"
    // when that is a comma. A refused key leaves the amount as it was.
    const before = amount.replace('.', sign)
    amount = removeInvalidCharacters(before + key, { before, sign }) ?? amount
  }
  return amount
}

// Only the first mark separates the fraction: "1,234,567" typed ends as 1.234567.
it('takes either sign for the fraction while typing, and the digits of any keyboard', () => {
  const cases: Record<string, string> = {
    '1.5': '1.5',
    '1,5': '1.5',
    '.': '0.',
    ',5': '0.5',
    '1,234': '1.234',
    '1.234': '1.234',
    '1,234,567': '1.234567',
    '1.2,': '1.2',
    '١٫٥': '1.5',
    '۱۲۳٫۴۵': '123.45',
    '१०.९': '10.9',
    '１２，５': '12.5',
  }
  for (const sign of SIGNS)
    for (const [typed, amount] of Object.entries(cases)) expect(type(typed, sign)).toBe(amount)
})

it('a mark typed between digits never makes thousands of a fraction', () => {
  const field = { before: '1,234567', sign: ',' }
  // One added character counts as typing even in the middle of the text, so the parts 1, 234 and
  // 567 give 1.234567 and not 1234.567.
  expect(removeInvalidCharacters('1,234.567', field)).toBe('1.234567')
  expect(removeInvalidCharacters('1,23456', field)).toBe('1.23456')
  expect(removeInvalidCharacters('', field)).toBe('')
  // The next digit comes before the sign, where the cursor is.
  expect(removeInvalidCharacters(',5', { before: '1,5', sign: ',' })).toBe('.5')
  expect(removeInvalidCharacters('2,5', { before: ',5', sign: ',' })).toBe('2.5')
  // Nothing was added and no digit is left, so the lone sign goes too.
  expect(removeInvalidCharacters(',', { before: '1,', sign: ',' })).toBe('')
})

// In "12,34,567.8" the comma repeats as the group mark and is removed, which leaves 1234567.8.
// "0,123" and "1234.567" are clear in either format, since grouped thousands neither start with a
// zero nor have four digits in front.
it('reads pasted amounts in any notation', () => {
  const cases: Record<string, string> = {
    '1,234.56': '1234.56',
    '1.234,56': '1234.56',
    '1,234,567': '1234567',
    '12.345.678,9': '12345678.9',
    '12,34,567.8': '1234567.8',
    '1 234': '1234',
    '1\u202f234,567': '1234.567',
    "1'234.5 QSK": '1234.5',
    'QSK 1,234.5': '1234.5',
    '۱٬۲۳۴٫۵': '1234.5',
    '0,123': '0.123',
    '1234.567': '1234.567',
    '$.50': '0.50',
    '12,5 €': '12.5',
  }
  for (const sign of SIGNS)
    for (const [pasted, amount] of Object.entries(cases))
      expect(removeInvalidCharacters(pasted, { before: '', sign }), pasted).toBe(amount)
})

// The answer is undefined and not an empty text, which lets the caller keep what stood in the
// field.
it('takes nothing pasted that may be another amount', () => {
  const none = ['1e3', '0x10', '1.5e-7', '2 QSK 3', '1 5', '1.2.3', '1,5 / 2', '10-20', 'Rs.500', 'abc']
  for (const sign of SIGNS)
    for (const pasted of none)
      expect(removeInvalidCharacters(pasted, { before: '', sign }), pasted).toBeUndefined()
  // A thousand or a fraction: what the user's own format says, or nothing.
  const inGerman = { before: '', sign: ',' }
  // With a comma as the sign, "1,234" can only be a fraction, whereas "1.234" might mean either
  // and is refused. With a dot it is the other way round.
  expect(removeInvalidCharacters('1,234', inGerman)).toBe('1.234')
  expect(removeInvalidCharacters('1.234', inGerman)).toBeUndefined()
  expect(removeInvalidCharacters('1,234', { before: '', sign: '.' })).toBeUndefined()
})

it('names a party as its contact, else as an own visible account', () => {
  // Mixed case here, lower case in the records: the match must not depend on it.
  const address = `0x${'aB'.repeat(20)}`
  const named = (alias: string, of = address) => ({ alias, address: of.toLowerCase() })
  const other = named('Other', `0x${'1'.repeat(40)}`)
  expect(partyName(address, [other, named('Ada')], [named('Savings')])).toBe('Ada')
  expect(partyName(address, [other], [named('Savings')])).toBe('Savings')
  expect(partyName(address, [other], [])).toBeUndefined()
})
