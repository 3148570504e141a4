/*
 * Finds the tokens an account has touched through the indexer, then reads the balance and details
 * of each from the chain. The indexer gives pages of contract addresses, which are checked against
 * a schema; the client is asked about them one by one, and the page's hasNext travels back to the
 * caller beside the tokens. A second route leaves the chain out: it asks for official tokens only
 * and walks the pages itself until the last.
 */
import { z } from 'zod'
import { getFungibleTokensContracts, ORDER } from '@/constants/endpoints'
import { ERROR_EVENTS, type Network } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { debug } from '@/utils/logger'
import { BalanceUtils, type TokenWithInfo } from '../balances/BalanceUtils'
import { DEFAULT_PAGE_SIZE, failure, fetchFromEndpoint, type IndexerPage, pageOf } from '../indexer'
import type { PublishedMorvek } from '../node/chainConnection'

const contractsPage = pageOf(z.string().regex(/^0x[0-9a-f]{40}$/i))

/** Contracts of the tokens that the account has touched. */
export async function fetchFungibleTokensContracts(
  address: string,
  page: number,
  network: Network,
  officialTokensOnly = false,
): Promise<IndexerPage<string>> {
  debug(ERROR_EVENTS.TOKENS, `Fetching token addresses for ${address} page ${page}`)
  const url = getFungibleTokensContracts(
    network,
    address,
    officialTokensOnly,
    page,
    DEFAULT_PAGE_SIZE,
    ORDER.DESC,
  )
  try {
    // The await must stay: without it a rejected promise would leave the try block and miss the
    // catch below.
    return await fetchFromEndpoint(url, contractsPage)
  } catch (cause) {
    throw failure('Failed to fetch token addresses', cause)
  }
}

/** In the order of the addresses, without those that could not be read. */
export async function getTokenBalancesAndInfoFromTokenAddresses(
  tokenAddresses: readonly string[],
  accountAddress: string,
  network: Network,
  client: PublishedMorvek,
): Promise<TokenWithInfo[]> {
  const tokens: TokenWithInfo[] = []
  // Each read waits for the one before it. A read that gives nothing is passed over, but one that
  // throws ends the whole call.
  for (const tokenAddress of tokenAddresses) {
    const token = await BalanceUtils.getBalanceAndTokenInfoFromBlockchain(
      tokenAddress,
      accountAddress,
      network,
      client,
    )
    if (token) tokens.push(token)
  }
  return tokens
}

/** One page of the indexer. Without readable tokens it may still not be the last. */
export async function fetchTokensOwned(
  accountAddress: string,
  page: number,
  client: PublishedMorvek,
  network: Network,
  officialTokensOnly = false,
): Promise<{ tokens: TokenWithInfo[]; hasNext: boolean }> {
  const { data, pagination } = await fetchFungibleTokensContracts(
    accountAddress,
    page,
    network,
    officialTokensOnly,
  )
  const tokens = await getTokenBalancesAndInfoFromTokenAddresses(data, accountAddress, network, client)
  return { tokens, hasNext: pagination.hasNext }
}

/** Normalised addresses of all official tokens that the account has touched. */
export async function fetchOfficialTokensOwned(accountAddress: string, network: Network): Promise<string[]> {
  const addresses: string[] = []
  // Pages count from 0. A failure on one page rejects the whole call, so a partial list is never
  // returned.
  for (let page = 0; ; page++) {
    const { data, pagination } = await fetchFungibleTokensContracts(accountAddress, page, network, true)
    addresses.push(...data.map(HexUtils.normalize))
    if (!pagination.hasNext) return addresses
  }
}
