/*
 * Checks two pure decisions behind the hooks, without rendering: whether a device needs a backup,
 * and whether a stack must be reset.
 */
import { expect, test } from 'vitest'
import { DEVICE_TYPE } from '@/types'
import { needsBackup } from './needsBackup'
import { needsReset } from './stackResets'

const phrase = { type: DEVICE_TYPE.LOCAL_MNEMONIC }

// Columns after the name: device, expected on Android, expected on iOS.
test.each([
  ['a phrase without any backup', phrase, true, true],
  ['a phrase written down', { ...phrase, isBackedUpManual: true }, false, false],
  ['a phrase in the cloud only', { ...phrase, isBuckedUp: true }, true, false],
  ['a private key', { type: DEVICE_TYPE.LOCAL_PRIVATE_KEY }, false, false],
  ['a watched address', undefined, false, false],
])('%s needs a backup: Android %s, iOS %s', (_name, device, android, ios) => {
  expect([needsBackup(device, false), needsBackup(device, true)]).toEqual([android, ios])
})

// The last name is the screen shown. 'Token_Details' above 'Home' resets; a stack without 'Home'
// doesn't.
test.each([
  [['Home'], false],
  [['Home', 'Wallet_Management', 'Wallet_Details'], false],
  [['Home', 'Token_Details'], true],
  [['Settings', 'Settings_Network'], false],
])('a home stack of %j is reset for another account: %s', (names, expected) => {
  const state = { index: names.length - 1, routes: names.map(name => ({ name })) }
  expect(needsReset(state, 'Home')).toBe(expected)
})
