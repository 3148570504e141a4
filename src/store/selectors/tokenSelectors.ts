import { createSelector } from '@reduxjs/toolkit'
import { B4LT, QSK, R3AP, TEST_B4LT_ADDRESS, TEST_R3AP_ADDRESS, ZEMT } from '@/constants/tokens'
import { type FungibleToken, NETWORK_TYPE } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import { TokenUtils } from '@/utils/TokenUtils'
import { labelled } from '@/utils/tokenLabel'
import type { RootState } from '../types'
import { selectSelectedAccount } from './accountSelectors'
import { createListSelector, NO_ITEMS } from './createListSelector'
import { selectSelectedNetwork } from './networkSelectors'

const mainTokens = { B4LT, R3AP }
const testTokens = {
  B4LT: { ...B4LT, address: TEST_B4LT_ADDRESS },
  R3AP: { ...R3AP, address: TEST_R3AP_ADDRESS },
}

/** The DAO's two tokens, which have one address on the main network and another everywhere else. */
export const selectNetworkMZDTokens = (state: RootState) =>
  selectSelectedNetwork(state).type === NETWORK_TYPE.MAIN ? mainTokens : testTokens

export const selectR3apAddress = (state: RootState): string => selectNetworkMZDTokens(state).R3AP.address
export const selectB4ltAddress = (state: RootState): string => selectNetworkMZDTokens(state).B4LT.address

export const selectTokensForNetwork = (state: RootState) =>
  state.tokens.tokens[selectSelectedNetwork(state).type]

export const selectSuggestedTokens = (state: RootState): string[] =>
  selectTokensForNetwork(state)?.suggestedTokens ?? NO_ITEMS

/** The chain's own four tokens first; the registry may redraw them, but not move them. */
export const selectOfficialTokens = createSelector(
  [selectNetworkMZDTokens, (state: RootState) => selectTokensForNetwork(state)?.officialTokens ?? NO_ITEMS],
  (chain, registry: FungibleToken[]) => TokenUtils.mergeTokens([QSK, ZEMT, chain.R3AP, chain.B4LT], registry),
)

const selectAddedTokens = (state: RootState): FungibleToken[] =>
  selectTokensForNetwork(state)?.custom[HexUtils.normalize(selectSelectedAccount(state).address)] ?? NO_ITEMS

/** What the user added, under symbols that belong to no listed token. */
export const selectCustomTokens = createListSelector(
  [selectAddedTokens, selectOfficialTokens],
  (added, official) => added.map(token => labelled(token, official)),
)

export const selectAllTokens = createSelector(
  [selectOfficialTokens, selectCustomTokens],
  (official, custom) => {
    // The registry may list later what the user had added without a logo.
    const icons = new Map(official.map(({ address, icon }) => [address, icon]))
    const drawn = custom.map(token => ({
      ...token,
      icon: token.icon || (icons.get(HexUtils.normalize(token.address)) ?? ''),
    }))
    return TokenUtils.mergeTokens(official, drawn)
  },
)

export const selectNonOskaneFungibleTokens = createListSelector([selectOfficialTokens], tokens =>
  tokens.filter(token => !AddressUtils.isOskaneToken(token.address)),
)

export const getCurrency = (state: RootState) => state.currencies
