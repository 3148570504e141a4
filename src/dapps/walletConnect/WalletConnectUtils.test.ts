/*
 * These tests run the pure helpers of the connection on their own, without a kit or a relay. They
 * feed in what a stranger could send (a pairing code, a description of a dApp, a list of wishes)
 * and check that bad input ends in a plain verdict or an empty value, not in an exception.
 */
import { expect, it } from 'vitest'
import { buildNamespaces, validateRequestNamespaces } from './namespaces'
import { readMetadata } from './readMetadata'
import { WalletConnectUtils } from './WalletConnectUtils'

const uri = 'wc:ab12@2?expiryTimestamp=1&relay-protocol=irn&symKey=cd34'

it('knows a pairing code, alone or inside a link to the app', () => {
  const { validateUri, findPairingUri, getTopicFromPairUri } = WalletConnectUtils
  expect(validateUri(uri)).toEqual({
    isValid: true,
    params: { pairingTopic: 'ab12', symKey: 'cd34', relayProtocol: 'irn' },
  })
  expect(getTopicFromPairUri(uri)).toBe('ab12')
  // One thing is wrong in each: the version, the scheme, an empty `symKey`, no relay protocol, a
  // text that `URL` can't parse, and no text at all.
  const others = [
    uri.replace('@2', '@1'),
    uri.replace('wc:', 'https:'),
    uri.replace('cd34', ''),
    uri.replace('relay-protocol=irn&', ''),
    'no address',
    undefined,
  ]
  for (const other of others) expect(validateUri(other)).toEqual({ isValid: false })

  expect(findPairingUri(uri)).toBe(uri)
  // Without the encoding, the link's own query would end at the first `&` of the code, and
  // `symKey` would be lost.
  expect(findPairingUri(`nembra://wc?uri=${encodeURIComponent(uri)}`)).toBe(uri)
  expect(findPairingUri('nembra://wc?uri=https%3A%2F%2Fshop.example')).toBeUndefined()
  expect(findPairingUri('nembra://discover')).toBeUndefined()
})

it('takes nothing but text from what a dApp says about itself', () => {
  const icons = ['https://shop.example/icon.png']
  expect(readMetadata({ name: { no: 'text' }, url: 'https://shop.example', description: [], icons })).toEqual(
    {
      name: '',
      url: 'https://shop.example',
      icon: icons[0],
    },
  )
  expect(readMetadata(null)).toEqual({ name: '', url: '' })
  // Too long a name is cut, but an address or icon beyond its limit is dropped whole.
  const { name, url, icon } = readMetadata({
    name: `Shop\n${'x'.repeat(96_000)}`,
    url: `https://shop.example/${'x'.repeat(96_000)}`,
    icons: ['x'.repeat(960_000)],
  })
  expect([name, url, icon]).toEqual([expect.stringMatching(/^Shop x{50,80}…$/), '', undefined])
})

it('gives a session what was asked for, and nothing that the wallet lacks', () => {
  const required = { oskane: { methods: ['personal_sign', 'morvek_sendTransaction'], chains: ['oskane:1'] } }
  const optional = { oskane: { methods: ['morvek_sendTransaction', 'morvek_signTypedData'] } }
  // The optional part names no chains, so it stands for both: `oskane:1` comes first from the
  // required part, `oskane:2` is added, and the repeated method appears once.
  expect(buildNamespaces([required, undefined, optional], ['oskane:2', 'oskane:1'], '0xa')).toEqual({
    oskane: {
      methods: ['personal_sign', 'morvek_sendTransaction', 'morvek_signTypedData'],
      events: [],
      accounts: ['oskane:1:0xa', 'oskane:2:0xa'],
    },
  })
  expect(validateRequestNamespaces(required)).toBeUndefined()
  expect(validateRequestNamespaces(null)).toBeUndefined()
  expect(validateRequestNamespaces({ ...required, eip155: {} })).toBe('UNSUPPORTED_CHAINS')
  expect(validateRequestNamespaces({ oskane: { methods: ['eth_sign'] } })).toBe('UNSUPPORTED_METHODS')
  expect(validateRequestNamespaces({ oskane: { events: ['chainChanged'] } })).toBe('UNSUPPORTED_EVENTS')
})
