/*
 * Pins down the constants that requests and network checks depend on: genesis ids, chain tags,
 * token data and the exact text of URLs. The expected URLs start with the same settings as the
 * builders, so the hosts may change while paths and the order of parameters may not. The last test
 * reads files by relative paths and therefore has to run from the project's root folder.
 */
import { readFileSync } from 'node:fs'
import { describe, expect, it } from 'vitest'
import { ActivityEvent, ActivitySearchBy, NETWORK_TYPE } from '@/types'
import {
  COINGECKO_MARKET_INFO_ENDPOINT,
  GH_NFT_REGISTRY,
  getBlock,
  getCoinGeckoIdBySymbol,
  getFungibleTokensContracts,
  getIndexedHistoryEventOrigin,
  getTransfersForBlock,
  NFTS_OWNED_PER_CONTRACT,
  ORDER,
} from './endpoints'
import {
  BASE_GAS_PRICE,
  chainTagToGenesisId,
  defaultMainNetwork,
  defaultNetworks,
  genesises,
  genesisesId,
} from './networks'
import { MAIN_INDEXER_URL, NFT_REGISTRY_URL, TEST_INDEXER_URL } from './settings'
import { B4LT, Proxenta, QSK, R3AP, ZEMT } from './tokens'

describe('networks', () => {
  it('tells chains apart by their exact genesis id, which carries the chain tag', () => {
    const { main, test } = genesisesId
    // The method which is passed to map without its object, so it must not come to rely on this.
    // The id in capitals counts as OTHER because the comparison is exact.
    expect([main, test, main.toUpperCase(), ''].map(genesises.which)).toEqual([
      NETWORK_TYPE.MAIN,
      NETWORK_TYPE.TEST,
      NETWORK_TYPE.OTHER,
      NETWORK_TYPE.OTHER,
    ])
    for (const { genesis } of defaultNetworks) {
      // The last two hex digits are the tag: an id ending in 4a gives 74, which must lead back to
      // the whole id.
      expect(chainTagToGenesisId[Number.parseInt(genesis.id.slice(-2), 16)]).toBe(genesis.id)
    }
    expect(chainTagToGenesisId[1]).toBeUndefined()
  })

  it('gives a fresh genesis block at each read', () => {
    // Both changes go to throwaway records; the next read must show neither.
    genesises.main.transactions.push('changed')
    genesises.main.id = 'changed'
    expect(genesises.main).toMatchObject({ id: genesisesId.main, transactions: [] })
  })

  it('asks for the base gas price by its name', () => {
    // Removing the zero bytes of the padding leaves the bare name. The length of 66 is 0x plus 64
    // digits, one 32-byte word.
    expect(Buffer.from(BASE_GAS_PRICE.slice(2), 'hex').toString().replace(/\0/g, '')).toBe('base-gas-price')
    expect(BASE_GAS_PRICE).toHaveLength(66)
  })
})

it('knows the built-in tokens', () => {
  for (const token of [ZEMT, R3AP, B4LT, Proxenta]) expect(token.address).toMatch(/^0x[0-9a-f]{40}$/i)
  // QSK joins here but not in the address check above.
  for (const token of [QSK, ZEMT, R3AP, B4LT, Proxenta]) {
    expect(token.icon).toMatch(/^data:image\/png;base64,iVBOR/)
  }
})

describe('request builders', () => {
  it('write the history query with its optional parts', () => {
    // TRANSFER_FT is given twice and must appear once, at its first place.
    const query = {
      networkType: NETWORK_TYPE.MAIN,
      address: '0xa',
      page: 1,
      eventName: [ActivityEvent.TRANSFER_FT, ActivityEvent.UNKNOWN_TX, ActivityEvent.TRANSFER_FT],
      searchBy: [ActivitySearchBy.TO, ActivitySearchBy.GAS_PAYER],
      contractAddress: '0xc',
      before: 20,
      after: 10,
    }
    expect(getIndexedHistoryEventOrigin(query)).toBe(
      `${MAIN_INDEXER_URL}/history/0xa?page=1&size=20&direction=DESC&eventName=TRANSFER_FT,UNKNOWN_TX&searchBy=to,gasPayer&contractAddress=0xc&before=20&after=10`,
    )
    // Zero, NaN and the zero address must each leave no parameter behind. The capital X shows that
    // the address check ignores case, and SOLO shows that a type other than MAIN goes to the test
    // indexer.
    const bare = { networkType: NETWORK_TYPE.SOLO, address: '0xa', page: 0, before: 0, after: Number.NaN }
    expect(getIndexedHistoryEventOrigin({ ...bare, contractAddress: `0X${'0'.repeat(40)}` })).toBe(
      `${TEST_INDEXER_URL}/history/0xa?page=0&size=20&direction=DESC`,
    )
  })

  it('pick the indexer and write the others', () => {
    expect(getTransfersForBlock(100, ['a', 'b'], 0, 50, ORDER.DESC, NETWORK_TYPE.MAIN)).toBe(
      `${MAIN_INDEXER_URL}/transfers/forBlock?blockNumber=100&addresses=a,b&size=50&page=0&direction=DESC`,
    )
    expect(NFTS_OWNED_PER_CONTRACT(NETWORK_TYPE.TEST, 'o', 'c')).toBe(
      `${TEST_INDEXER_URL}/nfts?address=o&contractAddress=c&size=20&page=0&direction=DESC`,
    )
    expect(getFungibleTokensContracts(defaultMainNetwork, 'a', true, 2, 50, ORDER.ASC)).toBe(
      `${MAIN_INDEXER_URL}/transfers/fungible-tokens-contracts?address=a&officialTokensOnly=true&size=50&page=2&direction=ASC`,
    )
    expect(getBlock(defaultMainNetwork, 'best')).toBe(`${MAIN_INDEXER_URL}/blocks?revision=best`)
    expect(GH_NFT_REGISTRY(NETWORK_TYPE.SOLO)).toBe(`${NFT_REGISTRY_URL}/main.json`)
    expect(GH_NFT_REGISTRY(NETWORK_TYPE.TEST)).toBe(`${NFT_REGISTRY_URL}/test.json`)
    expect(GH_NFT_REGISTRY(NETWORK_TYPE.TEST, 'a/b.png')).toBe(`${NFT_REGISTRY_URL}/a/b.png`)
    // The third id is dropped, the currency is put in lower case and the separator arrives already
    // encoded.
    expect(COINGECKO_MARKET_INFO_ENDPOINT(['a', 'b', 'c'], 'USD')).toContain(
      '/coins/markets?vs_currency=usd&ids=a%2C%20b&order=',
    )
    expect(getCoinGeckoIdBySymbol.R3AP).toBeUndefined()
  })
})

it('lists every setting in the example file', () => {
  // A file without a match gives null, from which Set makes an empty set. Names that stand in the
  // example file alone do not fail the test.
  const namesIn = (file: string) => new Set(readFileSync(file, 'utf8').match(/EXPO_PUBLIC_\w+/g))
  const listed = namesIn('.env.example')
  expect([...namesIn('src/constants/settings.ts')].filter(name => !listed.has(name))).toEqual([])
})
