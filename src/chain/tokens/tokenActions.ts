/*
 * Thunks that fill the token slice from outside sources. One stores the registry's list for a
 * network, the other narrows the tokens an account has touched to the official ones and stores
 * them as suggestions. The first passes its failures on to the caller, while the second logs them
 * and answers false.
 */
import { Proxenta } from '@/constants/tokens'
import { addOfficialTokens, setSuggestedTokens } from '@/store/slices/tokenSlice'
import type { AppThunk } from '@/store/types'
import { ERROR_EVENTS, type FungibleToken, NETWORK_TYPE, type Network } from '@/types'
import { error } from '@/utils/logger'
import { getTokensFromGithub } from './getTokensFromGithub'
import { fetchOfficialTokensOwned } from './tokensOwned'

/** Loads the registry's tokens of the network. */
export const updateOfficialTokens =
  (network: Network): AppThunk<Promise<void>> =>
  async dispatch => {
    // A failed load throws before the dispatch, so the tokens stored earlier stay.
    const tokens = await getTokensFromGithub({ network })
    const lacksProxenta =
      network.type === NETWORK_TYPE.MAIN && !tokens.some(({ symbol }) => symbol === Proxenta.symbol)
    if (lacksProxenta) tokens.push(Proxenta)
    dispatch(addOfficialTokens({ network: network.type, tokens }))
  }

/** Suggests the official tokens that the account has touched. Never fails: gives whether the indexer has answered. */
export const updateSuggestedTokens =
  (accountAddress: string, officialTokens: FungibleToken[], network: Network): AppThunk<Promise<boolean>> =>
  async dispatch => {
    try {
      const official = new Set(officialTokens.map(({ address }) => address))
      const owned = await fetchOfficialTokensOwned(accountAddress, network)
      // Addresses are compared as text, so both lists need the same letter case.
      const tokens = owned.filter(address => official.has(address))
      // When nothing matches, earlier suggestions are kept and not emptied. The result is still
      // true, as the indexer has answered.
      if (tokens.length > 0) dispatch(setSuggestedTokens({ network: network.type, tokens }))
      return true
    } catch (cause) {
      error(ERROR_EVENTS.TOKENS, cause)
      return false
    }
  }
