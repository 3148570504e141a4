/*
 * Pins down how `URIUtils` judges, cleans and rewrites addresses of nodes, web pages, deep links
 * and storage. Most cases are tables of input and expected result, with misleading addresses among
 * them, since a plain search for a host name in the text would accept those. Gateway addresses
 * come from the settings, so the expectations follow a change there.
 */
import { describe, expect, it } from 'vitest'
import { ARWEAVE_GATEWAY_URL, IPFS_GATEWAY_URL } from '@/constants/settings'
import { URIUtils } from './URIUtils'

describe('URIUtils', () => {
  // Plain http is for `localhost` alone, compared with the whole host name. The word as a
  // subdomain, in a path or as a login before the @ must not be enough.
  it.each([
    ['https://node.example', true],
    ['http://localhost:8669', true],
    ['http://node.example', false],
    ['http://localhost.evil.example', false],
    ['http://evil.example/localhost', false],
    ['http://localhost@evil.example', false],
    ['ftp://localhost', false],
    ['nonsense', false],
  ])('lets a node have the address %s: %s', (url, allowed) => {
    expect(URIUtils.isAllowed(url)).toBe(allowed)
  })

  it('cleans an address so that one slash joins a path', () => {
    // Parsing lowers scheme and host and drops 443, the default port of https; the last slash goes
    // afterwards. The path in the next case keeps its capital.
    expect(`${URIUtils.clean('HTTPS://Node.Example:443/')}/blocks/0`).toBe('https://node.example/blocks/0')
    expect(URIUtils.clean('https://node.example/Path/')).toBe('https://node.example/Path')
  })

  it('compares whole addresses', () => {
    expect(URIUtils.compareURLs('https://A.example', 'HTTPS://a.example/')).toBe(true)
    expect(URIUtils.compareURLs('https://a.example/x', 'https://a.example/x/')).toBe(true)
    expect(URIUtils.compareURLs('https://a.example/x', 'https://a.example/X')).toBe(false)
    expect(URIUtils.compareURLs('https://a.example/x', 'https://a.example/y')).toBe(false)
    expect(URIUtils.compareURLs('http://a.example', 'https://a.example')).toBe(false)
    // An empty text does not parse and is compared as it stands, so it equals no real address.
    expect(URIUtils.compareURLs('', 'https://a.example')).toBe(false)
  })

  // Text without `://` gets a scheme first, otherwise `localhost:3000/a` would parse with
  // `localhost:` as its scheme. What stands before an @ is a login, so the bank's name vanishes
  // and the real host shows. A single word such as `hello` has no dot in its host and is refused.
  it.each([
    ['example.com', 'https://example.com/'],
    [' example.com/a?b=c ', 'https://example.com/a?b=c'],
    ['localhost:3000/a', 'http://localhost:3000/a'],
    ['http://example.com', 'https://example.com/'],
    ['http://shop.localhost:3000', 'http://shop.localhost:3000/'],
    ['https://www.bank.example%2Flogin-to:me@evil.example/', 'https://evil.example/'],
    ['www.bank.example@evil.example', 'https://evil.example/'],
    ['hello', undefined],
    ['hello world.com', undefined],
    ['', undefined],
    ['javascript://example.com/%0aalert(1)', undefined],
    ['file:///etc/hosts', undefined],
  ])('opens %j as %j', async (text, url) => {
    expect(URIUtils.parseUrlSafe(text)).toBe(url)
    expect(await URIUtils.isValidBrowserUrl(text)).toBe(url !== undefined)
  })

  it('reads the address of a deep link, decoded by the router or not', () => {
    const page = 'https://a.example/x?discount=5%25'
    // The encoded form has no `://`, so it is decoded once. The decoded form is returned
    // untouched, because a second pass would turn `5%25` into `5%`. A lone `%` cannot be decoded
    // and comes back as it is.
    expect(URIUtils.decodeUrl_HACK(encodeURIComponent(page))).toBe(page)
    expect(URIUtils.decodeUrl_HACK(page)).toBe(page)
    expect(URIUtils.decodeUrl_HACK('%')).toBe('%')
  })

  // A doubled `ipfs/` and a gateway host that is already in an `ar` address are dropped, so that
  // neither appears twice in the result.
  it.each([
    ['ipfs://Qm1/2.json', `${IPFS_GATEWAY_URL}/ipfs/Qm1/2.json`],
    ['ipfs://ipfs/Qm1', `${IPFS_GATEWAY_URL}/ipfs/Qm1`],
    ['ar://id', `${ARWEAVE_GATEWAY_URL}/id`],
    [`ar://${ARWEAVE_GATEWAY_URL.replace('http://', '')}/id`, `${ARWEAVE_GATEWAY_URL}/id`],
    ['https://a.example/x', 'https://a.example/x'],
    ['data:image/png;base64,AA', 'data:image/png;base64,AA'],
  ])('fetches %s from %s', (uri, url) => {
    expect(URIUtils.convertUriToUrl(uri)).toBe(url)
  })

  it('finds the sockets of a node', () => {
    expect(URIUtils.toNodeBeatWebsocketUrl('https://node.example/')).toBe(
      'wss://node.example/subscriptions/beat2',
    )
    expect(URIUtils.toWebsocketURL('http://localhost:8669/node/main/1', '/x')).toBe(
      'ws://localhost:8669/node/main/1/x',
    )
    expect(URIUtils.getBaseURL('https://a.example:8080/x?y')).toBe('https://a.example:8080')
    expect(URIUtils.convertHttpToHttps('http://a.example')).toBe('https://a.example')
  })
})
