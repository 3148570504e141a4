/*
 * Checks that the filter ignores letter case in each field and keeps the chosen entry whatever the
 * text.
 */
import { expect, it } from 'vitest'
import { filterRecipients } from './filterRecipients'

const ADA = `0x${'ad'.repeat(20)}`
const BOB = `0x${'b0'.repeat(20)}`

it('finds people by name, address or registered name, and always shows the chosen one', () => {
  const people = [
    { alias: 'Ada', address: ADA },
    { alias: 'Bob', address: BOB, qnsName: 'builder.qsk' },
  ]
  const search = (text: string, selected = '') =>
    filterRecipients(people, text, selected).map(({ alias }) => alias)
  expect(search('')).toEqual(['Ada', 'Bob'])
  expect(search('aDA')).toEqual(['Ada'])
  // Lowercased to b0b0b, which Bob's repeated b0 contains.
  expect(search('B0B0B')).toEqual(['Bob'])
  expect(search('builder')).toEqual(['Bob'])
  expect(search('nobody')).toEqual([])
  // The text fits nobody; Ada stays because her address, here in capitals, is the chosen one.
  expect(search('nobody', ADA.toUpperCase().replace('0X', '0x'))).toEqual(['Ada'])
})
