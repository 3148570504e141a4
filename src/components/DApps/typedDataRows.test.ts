/*
 * Checks that the rows together with `domainRest` leave out nothing that is signed, and that the
 * indentation grows without passing its limit.
 */
import { expect, it } from 'vitest'
import { domainRest } from './typedDataDomain'
import { indentation, typedDataRows } from './typedDataRows'

const buyer = `0x${'5e'.repeat(20)}`

it('shows everything that is signed, and in the order of its letters', () => {
  // U+202E reverses the direction of the text after it, so "0001" could be read as "1000"; the row
  // must spell the character out.
  const rows = typedDataRows({ order: { buyer, prices: [5, '\u202e0001'] }, none: [], ok: false })
  expect(rows).toEqual([
    { depth: 0, name: 'order' },
    { depth: 1, name: 'buyer', address: buyer },
    { depth: 1, name: 'prices' },
    { depth: 2, name: '0', value: '5' },
    { depth: 2, name: '1', value: '[U+202E]0001' },
    { depth: 0, name: 'none', value: '[]' },
    { depth: 0, name: 'ok', value: 'false' },
  ])
  // Key and value are long enough to be split; joined again, the pieces must lose nothing.
  const long = typedDataRows({ ['k'.repeat(2000)]: 'v'.repeat(2000) })
  const drawn = long.map(({ name = '', value = '' }) => name + value).join('')
  expect(drawn).toBe('k'.repeat(2000) + 'v'.repeat(2000))
})

it('leaves room for the text at any depth', () => {
  // Rounded, the first levels are 0, 14 and 27, and depth 10 gives 77.
  for (let depth = 1; depth <= 10; depth++) expect(indentation(depth)).toBeGreaterThan(indentation(depth - 1))
  expect(indentation(40)).toBeLessThanOrEqual(96)
})

it('adds what the heading has no place for', () => {
  const domain = { name: 'Quay', version: '1', chainId: 1, verifyingContract: buyer, salt: undefined }
  expect(domainRest(domain)).toEqual({ chainId: 1 })
  // 500 characters exceed the 60 that the heading takes, so the name returns whole.
  const long = { name: 'Quay '.repeat(100), verifyingContract: 'not an address' }
  expect(domainRest(long)).toEqual(long)
})
