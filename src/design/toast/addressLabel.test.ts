/*
 * Checks which label stands for an address: its name, else its alias, else the shortened address.
 */
import { expect, test } from 'vitest'
import { addressLabel } from './addressLabel'

const address = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'

// The last name has 25 characters and keeps the first 6 and the last 8; 'Savings' is short enough
// to stay whole.
test.each([
  [{}, '0xf077…77fa'],
  [{ accountAlias: 'Savings' }, 'Savings'],
  [{ accountAlias: 'Savings', name: 'ada.qsk' }, 'ada.qsk'],
  [{ accountAlias: 'Savings', name: 'a-name-of-25-letters-.qsk' }, 'a-name…ers-.qsk'],
])('%j reads %s', (known, label) => {
  expect(addressLabel(address, known)).toBe(label)
})
