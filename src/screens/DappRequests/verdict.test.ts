/*
 * Tries each asker against both rules: the last three columns are `isVerified`, then `mayProceed`
 * without and with the user's confirmation, which helps an unknown or missing verdict but not
 * INVALID.
 */
import { expect, it } from 'vitest'
import { isVerified, mayProceed } from './verdict'

it.each([
  ['in-app', undefined, true, true, true],
  ['wallet-connect', 'VALID', true, true, true],
  ['wallet-connect', 'UNKNOWN', false, false, true],
  ['wallet-connect', 'INVALID', false, false, false],
  // A lost verdict is none in favour of the dApp.
  ['wallet-connect', undefined, false, false, true],
] as const)('%s with the verdict %s', (type, validation, verified, unconfirmed, confirmed) => {
  const asker = { type, validation }
  expect(isVerified(asker)).toBe(verified)
  expect(mayProceed(asker, false)).toBe(unconfirmed)
  expect(mayProceed(asker, true)).toBe(confirmed)
})
