/*
 * Covers the pure rules for names and addresses first, then `useAddressEntry` inside a mounted
 * component. The lookup of names is replaced by promises that each test settles by hand, so late,
 * missing and repeated answers can be played in a chosen order. Every test gets a freshly mounted
 * `Field` and an empty list of toasts.
 */
import { act, useState } from 'react'
import { create, type ReactTestRenderer } from 'react-test-renderer'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ZERO_ADDRESS } from '@/chain/names/nameService'
import { i18n, loadLocale_sync, TranslationProvider } from '@/i18n'
import { subscribeToToasts } from '@/platform/toast'
import { type Contact, ContactType } from '@/types'
import { addressError, nameError, storedForm, withoutContact } from './contactRules'
import { useAddressEntry } from './useAddressEntry'

/**
 * Holds the resolver of the latest question about each name. Asking again about the same name
 * replaces the entry, which the retry test depends on.
 */
const answers = new Map<string, (address?: string) => void>()
vi.mock('@/chain/names/useQns', () => ({
  useQns: () => ({
    getQnsAddress: (name: string) => new Promise(resolve => answers.set(name, resolve)),
  }),
}))

loadLocale_sync('en')
const LL = i18n().en
const ann: Contact = {
  alias: 'Ann',
  address: '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045',
  type: ContactType.KNOWN,
}
const bob: Contact = { ...ann, alias: 'Bob', address: '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed' }

// The limit is 19 characters: 19 pass and 20 fail. Bob is among the others but passes, because the
// last argument doesn't ask for unique names.
it.each([
  ['', 'Required'],
  ['n'.repeat(19), ''],
  ['n'.repeat(20), 'Contact name too long'],
  ['Bob', ''],
])('judges the name %j', (name, error) => {
  expect(nameError(name, { LL, others: [ann, bob] }, false)).toBe(error)
})

it('judges an address, however it is written, against the other contacts', () => {
  const judge = (text: string, edited?: Contact) =>
    addressError(text, { LL, others: withoutContact([ann, bob], edited) })
  expect(judge('')).toBe('Required')
  expect(judge('0x12')).toBe('Please enter a valid Oskane address')
  const taken = 'Address already exists in contacts'
  // Checksummed, in lower case and without its prefix, the address must count as the same one and
  // be stored in the same form.
  for (const text of [ann.address, ann.address.toLowerCase(), ann.address.slice(2)]) {
    expect(judge(text)).toBe(taken)
    // The edited contact is a new object here, so it can only be left out by its address.
    expect(judge(text, { ...ann, qnsName: 'a record that was replaced' })).toBe('')
    expect(storedForm(text)).toBe(ann.address)
  }
  expect(judge(ann.address, bob)).toBe(taken)
  expect(nameError('Bob', { LL, others: withoutContact([ann, bob], ann) }, true)).not.toBe('')
  expect(storedForm('0x12')).toBe('0x12')
})

let view: ReactTestRenderer
let entry: ReturnType<typeof useAddressEntry>
let address: string
const toasts: unknown[] = []
subscribeToToasts(toast => toast !== 'hide' && toasts.push(toast))

/**
 * Plays the host: it owns the text and hands the latest text and hook result to the tests at each
 * drawing.
 */
function Field() {
  const [text, setText] = useState('')
  address = text
  entry = useAddressEntry(setText)
  return null
}
const answer = (name: string, found?: string) => act(async () => answers.get(name)?.(found))
/**
 * The promise isn't awaited, since for a name it stays open until `answer` is called, and waiting
 * here would hang the test.
 */
const type = (text: string) =>
  act(async () => {
    void entry.typeAddress(text)
  })

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  toasts.length = 0
  act(() => {
    view = create(
      <TranslationProvider>
        <Field />
      </TranslationProvider>,
    )
  })
})
afterEach(() => {
  act(() => view.unmount())
  vi.unstubAllGlobals()
})

it('puts the address of a name into the field that asked for it, and no other', async () => {
  await type('ann.qsk')
  expect(address).toBe('ann.qsk')
  await type('bob.qsk')
  // Ann's answer comes after the field has moved on to Bob, so it must change nothing.
  await answer('ann.qsk', ann.address)
  expect(address).toBe('bob.qsk')
  await answer('bob.qsk', bob.address)
  expect(address).toBe(bob.address)
})

it('says so when a typed name stands for nobody, unless the text is gone', async () => {
  await type('nobody.qsk')
  await answer('nobody.qsk', ZERO_ADDRESS)
  expect(address).toBe('nobody.qsk')
  expect(toasts).toHaveLength(1)
  await type('gone.qsk')
  await type('')
  // The emptied field no longer awaits this answer, so the count of toasts stays at one.
  await answer('gone.qsk', ZERO_ADDRESS)
  expect(toasts).toHaveLength(1)
})

it('asks again when nobody could be asked about a name', async () => {
  // The clock has to be replaced before the empty answer starts the wait, or the timer would run
  // in real time.
  vi.useFakeTimers()
  await type('late.qsk')
  await answer('late.qsk')
  expect(address).toBe('late.qsk')
  // After these 5000 ms the hook asks again and leaves a new resolver. Without it the next answer
  // would go to a promise that has already settled.
  await act(() => vi.advanceTimersByTimeAsync(5000))
  await answer('late.qsk', ann.address)
  expect(address).toBe(ann.address)
  vi.useRealTimers()
})

it('takes scanned addresses and names', async () => {
  await act(() => entry.scanAddress(ann.address))
  expect(address).toBe(ann.address)
  await act(async () => {
    void entry.scanAddress('bob.qsk')
  })
  await answer('bob.qsk', bob.address)
  expect(address).toBe(bob.address)
})
