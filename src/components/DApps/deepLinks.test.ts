/*
 * Checks both readings of a link: the navigation state that `stateOfLink` builds and the page
 * address that `pageOfLink` takes from it. The real path parser runs here, so the cases cover the
 * path patterns and the address check together.
 */
import { expect, it, vi } from 'vitest'
import { pageOfLink, stateOfLink } from './deepLinks'

// The package around it needs a device; reading links does not.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'))

const tabs = ['NFTStack', 'DiscoverStack']
const page = encodeURIComponent('https://dapp.example/swap?from=QSK&to=R3AP')

/**
 * The outermost route is the tab navigator, so the tab is one state further down and its screens
 * another. Only name and params are kept, as the parser adds fields of its own to a route.
 */
const stackOf = (link: string) => {
  const tab = stateOfLink(link, tabs)?.routes[0]?.state?.routes[0]
  return tab && { tab: tab.name, routes: tab.state?.routes.map(({ name, params }) => ({ name, params })) }
}

it('leads to the two tabs, and to a page with the start of its tab beneath it', () => {
  expect(stackOf('nembra://nfts')).toEqual({ tab: 'NFTStack', routes: [{ name: 'NFTs' }] })
  // The first link fills the optional `redirect` segment, the second omits it. `ul` comes out true
  // for both "0" and "false", because its parser ignores the text.
  for (const [segments, params] of [
    [`redirect/0/${page}`, { redirect: 'redirect', ul: true }],
    [`false/${page}`, { ul: true }],
  ] as const) {
    expect(stackOf(`https://www.nembra.example/discover/browser/${segments}`)).toEqual({
      tab: 'DiscoverStack',
      routes: [
        { name: 'Discover' },
        { name: 'Browser', params: { ...params, url: decodeURIComponent(page) } },
      ],
    })
  }
})

it.each([
  ['a script', 'nembra://discover/browser/1/javascript%3Aalert(1)'],
  ['a file', 'nembra://discover/browser/1/file%3A%2F%2F%2Fetc%2Fhosts'],
  ['a broken encoding', 'nembra://discover/browser/1/%E0%A4%A'],
  ['an unknown path', 'nembra://wallets'],
  ['a foreign host', 'https://nembra.example.evil.example/nfts'],
])('does nothing for %s', (_, link) => {
  expect(stateOfLink(link, tabs)).toBeUndefined()
})

// Without its tab the path has no screen to match.
it('leads nowhere while the tab does not exist', () => {
  expect(stateOfLink('nembra://nfts', ['HomeStack'])).toBeUndefined()
})

const path = `discover/browser/true/${page}`

it.each([
  `nembra://${path}`,
  `nembra://${path}/`,
  `NEMBRA:////${path.replaceAll('/', '//')}//`,
  `nembra://${path}/?returnScreen=Home`,
  `nembra://${path}?x=/y#z`,
  `nembra://${path}/#top`,
  `nembra://%64iscover/brow%73er/any/${path.slice(path.lastIndexOf('/') + 1)}`,
  `https://WWW.nembra.example/${path}/`,
  `https://links.nembra.example/${path}`,
])('%s names the page, and nothing more', link => {
  expect(pageOfLink(link)).toBe(decodeURIComponent(page))
  expect(stackOf(link)?.routes?.[1]?.params).not.toHaveProperty('returnScreen')
})

it('names no page where a link leads elsewhere, and drops the login of the one that it names', () => {
  expect(pageOfLink('nembra://discover')).toBeUndefined()
  expect(pageOfLink('https://shop.example/discover/browser/true/x')).toBeUndefined()
  const disguised = encodeURIComponent('https://www.bank.example%2F@evil.example/')
  expect(pageOfLink(`nembra://discover/browser/true/${disguised}`)).toBe('https://evil.example/')
})
