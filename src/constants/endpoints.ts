/*
 * Builds the URLs of the indexer, the explorer, the NFT registry, the app hub and CoinGecko;
 * nothing here sends a request. Indexer URLs take their host from indexer, either directly or
 * through indexerOf, and whatever is not the main network goes to the test indexer. Arguments are
 * inserted without URL encoding, so callers pass text that already fits into a URL.
 */
import { type ActivityEvent, type ActivitySearchBy, NETWORK_TYPE, type Network } from '@/types'
import { genesisesId } from './networks'
import {
  APP_HUB_URL,
  MAIN_EXPLORER_URL,
  MAIN_INDEXER_URL,
  MARKETS_PUBLIC_URL,
  NFT_REGISTRY_URL,
  TEST_EXPLORER_URL,
  TEST_INDEXER_URL,
} from './settings'
import { QSK, ZEMT } from './tokens'

/** Sort directions of the indexer's pages. */
export enum ORDER {
  ASC = 'ASC',
  DESC = 'DESC',
}

export enum Methods {
  GET = 'GET',
  POST = 'POST',
  PUT = 'PUT',
  DELETE = 'DELETE',
}

/** In milliseconds, like every time-out. */
export const EXCHANGE_CLIENT_HTTP_OPTS = { timeout: 5000 }
/**
 * Twenty seconds, four times what the exchange client gets.
 */
export const MOSSBAY_DAO_DAPPS_HTTP_TIMEOUT = 20_000

export const AppHubUrl = APP_HUB_URL
/**
 * The slash is added here, so the setting should not end in one.
 */
export const AppHubIndexUrl = `${AppHubUrl}/index.json`

/**
 * Forty zeros, with or without 0x in front.
 */
const ZERO_ADDRESS = /^(0x)?0{40}$/i

/**
 * Takes a boolean so that the main network can be recognised by type, as in indexerOf, or by
 * genesis id, as in getBlock.
 */
const indexer = (isMain: boolean): string => (isMain ? MAIN_INDEXER_URL : TEST_INDEXER_URL)
const indexerOf = (type: NETWORK_TYPE): string => indexer(type === NETWORK_TYPE.MAIN)
/**
 * The first test drops zero, negative numbers and NaN. The second drops what a Date cannot hold,
 * beyond 8.64e15 milliseconds: 1e16 is positive but gives an invalid date.
 */
const isTime = (value: number): boolean => value > 0 && !Number.isNaN(new Date(value).getTime())
/**
 * A Set keeps the order of first appearance, so a, b, a becomes "a,b".
 */
const distinct = (values: string[]): string => [...new Set(values)].join(',')

export const NFT_CONTRACTS_FOR_ADDRESS = (
  type: NETWORK_TYPE,
  owner: string,
  size: number,
  page: number,
  direction = ORDER.DESC,
): string =>
  `${indexerOf(type)}/nfts/contracts?owner=${owner}&size=${size}&page=${page}&direction=${direction}`

/**
 * With the defaults this asks for page 0 with 20 entries, in descending order.
 */
export const NFTS_OWNED_PER_CONTRACT = (
  type: NETWORK_TYPE,
  address: string,
  contractAddress: string,
  size = 20,
  page = 0,
  direction = ORDER.DESC,
): string =>
  `${indexerOf(type)}/nfts?address=${address}&contractAddress=${contractAddress}&size=${size}&page=${page}&direction=${direction}`

/**
 * Page size and direction fall back to defaults that are still written into the URL, whereas the
 * filters from eventName down are left out of it when empty.
 */
export interface HistoryQuery {
  networkType: NETWORK_TYPE
  address: string
  page: number
  pageSize?: number
  direction?: ORDER
  eventName?: ActivityEvent[]
  searchBy?: ActivitySearchBy[]
  contractAddress?: string
  before?: number
  after?: number
}

export function getIndexedHistoryEventOrigin({
  networkType,
  address,
  page,
  pageSize = 20,
  direction = ORDER.DESC,
  eventName = [],
  searchBy = [],
  contractAddress = '',
  before = 0,
  after = 0,
}: HistoryQuery): string {
  // Each entry is either a piece of the query or false, and filter(Boolean) removes the false
  // ones. The order of this list is the order in the URL. With before 20 and after 0, just
  // "&before=20" is added.
  const optional = [
    eventName.length > 0 && `&eventName=${distinct(eventName)}`,
    searchBy.length > 0 && `&searchBy=${distinct(searchBy)}`,
    contractAddress !== '' && !ZERO_ADDRESS.test(contractAddress) && `&contractAddress=${contractAddress}`,
    isTime(before) && `&before=${before}`,
    isTime(after) && `&after=${after}`,
  ]
  const base = `${indexerOf(networkType)}/history/${address}?page=${page}&size=${pageSize}&direction=${direction}`
  return base + optional.filter(Boolean).join('')
}

export const getTransactionOrigin = (id: string, type: NETWORK_TYPE): string =>
  `${indexerOf(type)}/transactions/${id}?expanded=true`

export const getTransfersForBlock = (
  blockNumber: number,
  addresses: string[],
  page: number,
  size: number,
  direction: ORDER,
  type: NETWORK_TYPE,
): string =>
  `${indexerOf(type)}/transfers/forBlock?blockNumber=${blockNumber}&addresses=${addresses.join(',')}&size=${size}&page=${page}&direction=${direction}`

/**
 * Goes by the genesis id and not by the type, so a network that a user added counts as main if it
 * has the main chain's genesis block.
 */
export const isMainGenesis = (network: Network): boolean => network.genesis.id === genesisesId.main

/**
 * The revision may be a block number or a word such as best.
 */
export const getBlock = (network: Network, revision: string | number): string =>
  `${indexer(isMainGenesis(network))}/blocks?revision=${revision}`

/**
 * Unlike getBlock, this one chooses the indexer by the type of the network.
 */
export const getFungibleTokensContracts = (
  network: Network,
  address: string,
  officialTokensOnly: boolean,
  page: number,
  size: number,
  direction: ORDER,
): string =>
  `${indexerOf(network.type)}/transfers/fungible-tokens-contracts?address=${address}&officialTokensOnly=${officialTokensOnly}&size=${size}&page=${page}&direction=${direction}`

/** The collection list of a network or, with a path, any file of the registry. */
export const GH_NFT_REGISTRY = (type: NETWORK_TYPE, path?: string): string =>
  `${NFT_REGISTRY_URL}/${path || (type === NETWORK_TYPE.TEST ? 'test.json' : 'main.json')}`

export enum ExplorerLinkType {
  TRANSACTION = 'TRANSACTION',
  ACCOUNT = 'ACCOUNT',
}

/** Callers append "/" and the transaction id or the address. */
export function getExplorerLink(network: Network | undefined, kind: ExplorerLinkType): string {
  // An undefined network leads to the test explorer, as does each type other than MAIN.
  const base = network?.type === NETWORK_TYPE.MAIN ? MAIN_EXPLORER_URL : TEST_EXPLORER_URL
  return base + (kind === ExplorerLinkType.ACCOUNT ? '/accounts' : '/transactions')
}

// Exactly one slash between host and path, however the setting was written.
export const COINGECKO_URL = MARKETS_PUBLIC_URL.replace(/\/*$/, '/')
/**
 * These ids are CoinGecko's own names for the coins and go into its URLs; a token symbol does not
 * work in their place.
 */
export const QSK_COINGECKO_ID = 'oskane'
export const ZEMTOR_COINGECKO_ID = 'zemtor-token'

/** A token whose symbol is missing here has no fiat value. */
export const getCoinGeckoIdBySymbol: Record<string, string | undefined> = {
  [QSK.symbol]: QSK_COINGECKO_ID,
  [ZEMT.symbol]: ZEMTOR_COINGECKO_ID,
}

/**
 * No slash before coins, because COINGECKO_URL already ends in one.
 */
export const COINGECKO_MARKET_CHART_ENDPOINT = (coinId: string): string =>
  `${COINGECKO_URL}coins/${coinId}/market_chart`

export const COINGECKO_SUPPORTED_CURRENCIES_ENDPOINT = `${COINGECKO_URL}simple/supported_vs_currencies`

/**
 * The flags switch off tickers, market, community and developer data and the sparkline, which
 * keeps the answer small; the localized texts stay in.
 */
export const COINGECKO_TOKEN_ENDPOINT = (coinId: string): string =>
  `${COINGECKO_URL}coins/${coinId}?localization=true&tickers=false&market_data=false&community_data=false&developer_data=false&sparkline=false`

/**
 * With include_platform the list also gives the contract addresses of each coin by platform.
 */
export const COINGECKO_LIST = `${COINGECKO_URL}coins/list?include_platform=true`

/** Of the first two coins only. */
export const COINGECKO_MARKET_INFO_ENDPOINT = (coinIds: string[], currency: string): string =>
  `${COINGECKO_URL}coins/markets?vs_currency=${currency.toLowerCase()}&ids=${coinIds.slice(0, 2).join('%2C%20')}&order=market_cap_desc&per_page=100&page=1&sparkline=false&locale=en`
