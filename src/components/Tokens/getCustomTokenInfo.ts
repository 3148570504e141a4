/*
 * Reads a token's name, symbol and decimals from its contract, one after another, and builds a
 * complete record or none.
 */
import type { PublishedMorvek } from '@/chain/node/chainConnection'
import { getTokenDecimals, getTokenName, getTokenSymbol } from '@/chain/tokens/tokenContracts'
import { ERROR_EVENTS, type FungibleToken, type Network } from '@/types'
import { warn } from '@/utils/logger'

interface Options {
  tokenAddress: string
  morvekClient: PublishedMorvek
  network: Network
}

/** The record of a token that no list knows, from its contract. Nothing when that can't be read. */
export async function getCustomTokenInfo({
  tokenAddress,
  morvekClient,
  network,
}: Options): Promise<FungibleToken | undefined> {
  // The first read that fails skips the rest, so callers never get a partial record, and the
  // promise resolves to undefined instead of rejecting.
  try {
    const name = await getTokenName(tokenAddress, morvekClient)
    const symbol = await getTokenSymbol(tokenAddress, morvekClient)
    const decimals = await getTokenDecimals(tokenAddress, morvekClient)
    const genesisId = network.genesis.id
    // The genesis id ties the record to the given network.
    return { genesisId, address: tokenAddress, decimals, name, symbol, custom: true, icon: '' }
  } catch (cause) {
    warn(ERROR_EVENTS.TOKENS, 'Token contract not readable', cause)
    return undefined
  }
}
