/*
 * Checks that the bundled license still equals the one in the installed package, and that
 * withoutMarks yields plain text.
 */
import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import license from '@/Assets/Licenses/walletConnect.json'
import { withoutMarks } from './withoutMarks'

it('the license that is shipped is the one of the packages', () => {
  const own = readFileSync('node_modules/@reown/walletkit/LICENSE.md', 'utf8')
  expect(license.join('\n')).toBe(own.trimEnd())
})

it('a license is read without its marks', () => {
  // The second link's text equals its address, so the address appears once; the first link keeps
  // both.
  const text = withoutMarks(
    '**_By using the_** \\*Kit **Items**, see [the form](https://a.b/1_x) or [https://c.d](https://c.d)',
  )
  expect(text).toBe('By using the Kit Items, see the form (https://a.b/1_x) or https://c.d')
})
