/*
 * Checks which phrases are accepted, which secret of a wallet is shown, and how backups are
 * recorded. The first two tests call functions on plain values, while the last runs thunks against
 * a store, so that thunk, selector and slice are tried together.
 */
import { expect, it } from 'vitest'
import { createAppStore } from '@/store/createAppStore'
import { addDevice, removeDevice, setDeviceIsBackup } from '@/store/slices/deviceSlice'
import { device } from '@/store/testing/fixtures'
import { detailsOf, phraseFaults } from './BackupDetails'
import { markBackup } from './markBackup'

/**
 * Repeats one word, so the first test also shows that duplicates are no fault.
 */
const words = (length: number) => Array.from({ length }, () => 'word')

it('takes every length of phrase, and tells what is wrong with another', () => {
  for (const length of [12, 15, 18, 21, 24]) expect(phraseFaults(words(length)), String(length)).toEqual([])
  expect(phraseFaults(words(11))).toEqual(['Array has missing words'])
  // Twelve entries in all: the count is right, which leaves the empty word as the one fault. The
  // next case does the same with a number.
  expect(phraseFaults(['', ...words(11)])).toEqual(['Word is Empty'])
  expect(phraseFaults([7, ...words(11)])).toEqual(['Word is not a valid string'])
})

it('shows the phrase of a wallet before its key, and nothing for an empty secret', () => {
  const secret = { nonce: '', rootAddress: '0x' }
  expect(detailsOf({ ...secret, mnemonic: words(12), privateKey: 'key' })).toEqual(words(12))
  // An empty list of words counts as no phrase, so the key is shown instead.
  expect(detailsOf({ ...secret, mnemonic: [], privateKey: 'key' })).toBe('key')
  expect(detailsOf(secret)).toBeUndefined()
})

it('marks the wallet as it is now, not as it was when its backup opened', () => {
  const store = createAppStore()
  const wallet = device('a1')
  store.dispatch(addDevice(wallet))
  // Sets the cloud mark and an older date first; the manual mark that follows must keep the one
  // and replace the other.
  store.dispatch(setDeviceIsBackup({ rootAddress: wallet.rootAddress, isBackup: true, date: 'earlier' }))
  store.dispatch(markBackup(wallet.rootAddress, { isBackupManual: true }, 'now'))
  expect(store.getState().devices).toMatchObject([
    { isBuckedUp: true, isBackedUpManual: true, lastBackupDate: 'now' },
  ])
  // Without a date the thunk keeps the stored one, hence 'now' again below.
  store.dispatch(markBackup(wallet.rootAddress, { isBackup: false }))
  expect(store.getState().devices).toMatchObject([
    { isBuckedUp: false, isBackedUpManual: true, lastBackupDate: 'now' },
  ])
  store.dispatch(removeDevice(wallet))
  // The thunk finds no device and returns before it dispatches, so a removed wallet is not brought
  // back.
  store.dispatch(markBackup(wallet.rootAddress, { isBackupManual: true }, 'later'))
  expect(store.getState().devices).toEqual([])
})
