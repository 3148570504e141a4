/*
 * Checks the transitions of a recipient entry as plain functions, without React or a lookup. Each
 * test chains them as a screen would, feeding one result into the next, and follows who is chosen.
 */
import { expect, it } from 'vitest'
import {
  nameRecipient,
  noRecipient,
  resolveRecipient,
  scanRecipient,
  tapRecipient,
  typeRecipient,
} from './recipientEntry'

const ADA = `0x${'ad'.repeat(20)}`
const BOB = `0x${'b0'.repeat(20)}`

it('drops an address from the field as soon as its text changes', () => {
  // The spaces and the line break are trimmed from `address` only; `text` keeps them.
  const typed = typeRecipient(noRecipient, ` ${ADA}\n`)
  expect(typed.address).toBe(ADA)
  // One digit short, the text is no address, and the choice that came from it goes too.
  expect(typeRecipient(typed, ADA.slice(0, -1)).address).toBe('')
  expect(typeRecipient(scanRecipient(ADA), '').address).toBe('')

  const found = resolveRecipient(typeRecipient(noRecipient, 'ada.qsk'), 'ada.qsk', ADA)
  expect(found).toMatchObject({ text: 'ada.qsk', address: ADA, isResolving: false })
  expect(typeRecipient(found, 'ada.qs').address).toBe('')
})

it('takes no address whose letter cases show a typing mistake', () => {
  const ann = '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045'
  // Only the last digit differs, 6 for 5, so the length still fits and the checksum alone gives it
  // away.
  const mistyped = ann.replace('6045', '6046')
  expect(typeRecipient(noRecipient, ann).address).toBe(ann)
  expect(typeRecipient(noRecipient, mistyped).address).toBe('')
  // Without mixed cases nothing tells.
  expect(typeRecipient(noRecipient, mistyped.toLowerCase()).address).toBe(mistyped.toLowerCase())
})

it('keeps one tapped in the list, until the field names another', () => {
  const tapped = tapRecipient(noRecipient, BOB)
  const searching = typeRecipient(tapped, 'something else')
  expect(searching.address).toBe(BOB)
  expect(typeRecipient(searching, ADA).address).toBe(ADA)
  // The typed address took the place of the tapped one, so clearing the text leaves nobody chosen;
  // Bob doesn't come back.
  expect(typeRecipient(typeRecipient(searching, ADA), '').address).toBe('')
})

it('takes no late answer', () => {
  const asking = typeRecipient(noRecipient, 'ada.qsk')
  expect(asking.isResolving).toBe(true)
  const edited = typeRecipient(asking, 'ada2.qsk')
  // `toBe` asks for the very same object: an unwanted answer doesn't even make a copy.
  expect(resolveRecipient(edited, 'ada.qsk', ADA)).toBe(edited)
  const tapped = tapRecipient(asking, BOB)
  expect(resolveRecipient(tapped, 'ada.qsk', ADA)).toBe(tapped)
  expect(resolveRecipient(asking, 'ada.qsk')).toMatchObject({ address: '', isResolving: false })
  expect(nameRecipient(scanRecipient(ADA), ADA, 'ada.qsk')).toMatchObject({ text: 'ada.qsk', address: ADA })
  expect(nameRecipient(typeRecipient(noRecipient, BOB), ADA, 'ada.qsk').text).toBe(BOB)
})
