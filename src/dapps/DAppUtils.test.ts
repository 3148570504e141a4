/*
 * Checks which catalogue entry is found for an address, including one that differs only in
 * capitals and a closing slash.
 */
import { expect, it } from 'vitest'
import { DAppUtils } from './DAppUtils'

it('tells two dApps of one site apart by their addresses', () => {
  const [swap, art] = ['swap', 'art'].map(name => ({
    name,
    href: `https://hub.example/${name}`,
    desc: '',
    createAt: 0,
  }))
  const dapps = [swap!, art!]
  expect(DAppUtils.findDapp(dapps, 'https://HUB.example/art/')).toBe(art)
  // No entry has this path, so the site's first one is returned.
  expect(DAppUtils.findDapp(dapps, 'https://hub.example/art/7')).toBe(swap)
  expect(DAppUtils.findDapp(dapps, 'https://other.example')).toBeUndefined()
})
