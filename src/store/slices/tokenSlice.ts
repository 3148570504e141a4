/*
 * Stores custom tokens by account, official tokens and suggested token addresses, each separately
 * for every network type. Custom and official tokens are merged into the stored list by address,
 * while the suggested list is replaced. Reducers reach a network's record through tokensOf, which
 * creates it when absent.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { type FungibleToken, NETWORK_TYPE } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import { mergeArrays } from '@/utils/mergeArrays'
import { shareUnchanged } from '../shareUnchanged'

export interface NetworkTokens {
  /** By normalised account address. */
  custom: Record<string, FungibleToken[]>
  officialTokens: FungibleToken[]
  suggestedTokens: string[]
}

export interface TokensState {
  tokens: Record<NETWORK_TYPE, NetworkTokens>
}

const noTokens = (): NetworkTokens => ({ custom: {}, officialTokens: [], suggestedTokens: [] })

export const initialTokenState: TokensState = {
  tokens: {
    [NETWORK_TYPE.MAIN]: noTokens(),
    [NETWORK_TYPE.TEST]: noTokens(),
    [NETWORK_TYPE.SOLO]: noTokens(),
    [NETWORK_TYPE.OTHER]: noTokens(),
  },
}

/**
 * Reads the record back after the assignment, so callers get the object held in the state and can
 * write to it directly.
 */
function tokensOf(state: TokensState, network: NETWORK_TYPE): NetworkTokens {
  state.tokens[network] ??= noTokens()
  return state.tokens[network]
}

function merge(stored: FungibleToken[], fresh: FungibleToken[]): FungibleToken[] {
  // Addresses are normalised before matching; otherwise the same token in another spelling would
  // be added a second time. The tokens are copied, which leaves the payload untouched.
  const normalized = fresh.map(token => ({ ...token, address: HexUtils.normalize(token.address) }))
  return shareUnchanged(stored, mergeArrays(stored, normalized, 'address'))
}

export const TokenSlice = createSlice({
  name: 'tokens',
  initialState: initialTokenState,
  reducers: {
    addOrUpdateCustomTokens: (
      state,
      {
        payload,
      }: PayloadAction<{ network: NETWORK_TYPE; accountAddress: string; newTokens: FungibleToken[] }>,
    ) => {
      const { custom } = tokensOf(state, payload.network)
      const account = HexUtils.normalize(payload.accountAddress)
      // The first tokens of an account are merged into an empty list.
      custom[account] = merge(custom[account] ?? [], payload.newTokens)
    },
    addOfficialTokens: (
      state,
      { payload }: PayloadAction<{ network: NETWORK_TYPE; tokens: FungibleToken[] }>,
    ) => {
      const network = tokensOf(state, payload.network)
      network.officialTokens = merge(network.officialTokens, payload.tokens)
    },
    setSuggestedTokens: (state, { payload }: PayloadAction<{ network: NETWORK_TYPE; tokens: string[] }>) => {
      const network = tokensOf(state, payload.network)
      const tokens = payload.tokens.map(HexUtils.normalize)
      // Lists found equal leave the held array in place, so code that selects it sees no new
      // reference.
      if (AddressUtils.compareListOfAddresses(network.suggestedTokens, tokens)) return
      network.suggestedTokens = tokens
    },
    resetTokensState: () => initialTokenState,
  },
})

export const { addOrUpdateCustomTokens, addOfficialTokens, setSuggestedTokens, resetTokensState } =
  TokenSlice.actions
