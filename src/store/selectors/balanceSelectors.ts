/*
 * Joins the stored balance records to the known tokens, for a given account or for the selected
 * one. Records lie under the selected network's type and then the account address. One path drops
 * the hidden records and joins the rest to their tokens; single balances and the lists of missing
 * tokens use all records instead. The lists should keep their identity between calls, since
 * `findBalance` and `findToken` build one index per list object.
 */
import { createSelector } from '@reduxjs/toolkit'
import { QSK, ZEMT } from '@/constants/tokens'
import type { FungibleToken, TokenBalance, TokenWithBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import { isPositiveAmount } from '../readAmount'
import type { RootState } from '../types'
import { selectSelectedAccount } from './accountSelectors'
import { createListSelector, NO_ITEMS } from './createListSelector'
import { indexBy } from './indexBy'
import { selectSelectedNetwork } from './networkSelectors'
import {
  selectAllTokens,
  selectB4ltAddress,
  selectCustomTokens,
  selectR3apAddress,
  selectSuggestedTokens,
} from './tokenSelectors'

const { compareAddresses, isOskaneToken } = AddressUtils

export const selectBalancesState = (state: RootState) => state.balances

/** Hidden records included. */
export const selectAllBalancesForAccount = (state: RootState, accountAddress: string): TokenBalance[] =>
  state.balances[selectSelectedNetwork(state).type]?.[accountAddress] ?? NO_ITEMS

/**
 * Results are cached by their inputs, so reading several accounts in turn doesn't push one
 * another's lists out.
 */
export const selectBalancesForAccount = createListSelector([selectAllBalancesForAccount], balances =>
  balances.filter(balance => !balance.isHidden),
)

/**
 * The index matches keys exactly, so an address has to be brought to this form before a lookup;
 * one in mixed case would otherwise find nothing.
 */
const keyOf = (address: string) => HexUtils.addPrefix(address).toLowerCase()
// The records' own addresses are normalised.
const findBalance = indexBy((balance: TokenBalance) => balance.tokenAddress)
/**
 * Token addresses are brought to the key's form here, so their spelling in the token list doesn't
 * matter.
 */
const findToken = indexBy((token: TokenWithBalance) => keyOf(token.address))

export const selectBalanceForTokenByAccount = (
  state: RootState,
  tokenAddress: string,
  accountAddress: string,
): TokenBalance | undefined => {
  // A hidden record is returned too; undefined means that the account has no record of the token
  // on the selected network.
  return findBalance(selectAllBalancesForAccount(state, accountAddress), keyOf(tokenAddress))
}

const selectedAddress = (state: RootState) => selectSelectedAccount(state).address

export const selectAllBalances = (state: RootState) =>
  selectAllBalancesForAccount(state, selectedAddress(state))

export const selectVisibleBalances = (state: RootState) =>
  selectBalancesForAccount(state, selectedAddress(state))

export const selectBalanceForToken = (state: RootState, tokenAddress: string) =>
  selectBalanceForTokenByAccount(state, tokenAddress, selectedAddress(state))

export const selectQskBalance = (state: RootState) => selectBalanceForToken(state, QSK.address)
export const selectZemtBalance = (state: RootState) => selectBalanceForToken(state, ZEMT.address)

/** Addresses of the chain's own tokens of which the account has no record, not even a hidden one. */
export const selectMissingChainTokens = createListSelector(
  [selectAllBalances, selectR3apAddress, selectB4ltAddress],
  (balances, r3ap, b4lt) =>
    [QSK.address, ZEMT.address, r3ap, b4lt].filter(
      address => !balances.some(({ tokenAddress }) => compareAddresses(tokenAddress, address)),
    ),
)

export const selectVisibleCustomTokens = createListSelector(
  [selectCustomTokens, selectVisibleBalances],
  (tokens, balances) => tokens.filter(({ address }) => balances.some(b => b.tokenAddress === address)),
)

/** The account's visible records, each joined to its token; those of unknown tokens are left out. */
export const selectTokensWithBalancesByAccount = createListSelector(
  [selectBalancesForAccount, selectAllTokens],
  (balances, tokens): TokenWithBalance[] => {
    // Hundreds of each: comparing all with all would show.
    const byAddress = new Map(tokens.map(token => [HexUtils.normalize(token.address), token]))
    return balances.flatMap(balance => {
      // Both sides go through `HexUtils.normalize`, so a difference in spelling can't split a
      // pair. Where two tokens share an address, the later one in the list is used, since a `Map`
      // keeps the last entry for a key.
      const token = byAddress.get(HexUtils.normalize(balance.tokenAddress))
      // `flatMap` dissolves the empty array, so a record without a token vanishes. The spread
      // makes a new object and leaves the token in the shared list untouched.
      return token ? [{ ...token, balance }] : []
    })
  },
)

const byPosition = (a: TokenWithBalance, b: TokenWithBalance): number => {
  // A token without a position goes behind the placed ones: positions 2, none, 0 come out as 0, 2,
  // none. Two without a position compare as 0 and, as `sort` is stable, keep their order.
  const [first, second] = [a, b].map(({ balance }) => balance.position ?? Number.MAX_SAFE_INTEGER)
  return first - second
}

/** Without the chain's own tokens, in the user's order. */
export const selectNonOskaneTokensBalancesByAccount = createListSelector(
  [selectTokensWithBalancesByAccount],
  tokens => tokens.filter(({ address }) => !isOskaneToken(address)).sort(byPosition),
)

export const selectTokensWithBalances = (state: RootState) =>
  selectTokensWithBalancesByAccount(state, selectedAddress(state))

export const selectNonOskaneTokensWithBalances = (state: RootState) =>
  selectNonOskaneTokensBalancesByAccount(state, selectedAddress(state))

/**
 * Undefined when the record is hidden or missing, or the token is unknown, because the joined list
 * holds only visible records of known tokens.
 */
const selectWithBalance = (state: RootState, tokenAddress: string): TokenWithBalance | undefined =>
  findToken(selectTokensWithBalances(state), keyOf(tokenAddress))

export const selectQskTokenWithBalance = (state: RootState) => selectWithBalance(state, QSK.address)
export const selectZemtTokenWithBalance = (state: RootState) => selectWithBalance(state, ZEMT.address)
export const selectR3apTokenWithBalance = (state: RootState) =>
  selectWithBalance(state, selectR3apAddress(state))
export const selectB4ltTokenWithBalance = (state: RootState) =>
  selectWithBalance(state, selectB4ltAddress(state))

/**
 * The order is fixed: QSK, R3AP, ZEMT, B4LT, then the others in the user's order. A chain token
 * without a visible record arrives as undefined and is dropped, as is a token whose balance isn't
 * positive. Hiding a token therefore takes it off this list too.
 */
export const selectSendableTokensWithBalance = createListSelector(
  [
    selectQskTokenWithBalance,
    selectR3apTokenWithBalance,
    selectZemtTokenWithBalance,
    selectB4ltTokenWithBalance,
    selectNonOskaneTokensWithBalances,
  ],
  (qsk, r3ap, zemt, b4lt, others) =>
    [qsk, r3ap, zemt, b4lt, ...others].filter(
      (token): token is TokenWithBalance => token !== undefined && isPositiveAmount(token.balance.balance),
    ),
)

/** Suggested tokens that the account has no record of; a hidden record counts as one. */
export const selectMissingSuggestedTokens = createListSelector(
  [selectSuggestedTokens, selectAllBalances],
  (suggested, balances) => {
    const known = new Set(balances.map(({ tokenAddress }) => HexUtils.normalize(tokenAddress)))
    // Only the comparison is normalised; the addresses returned keep the spelling of the
    // suggestion list.
    return suggested.filter(address => !known.has(HexUtils.normalize(address)))
  },
)

/** A token joined to a balance that may never have been read. */
export type TokenWithKnownOrZeroBalance = FungibleToken & {
  /**
   * The other fields of a record are there only if one was stored, so readers must expect them to
   * be undefined.
   */
  balance: Partial<TokenBalance> & Pick<TokenBalance, 'balance' | 'tokenAddress' | 'isCustomToken'>
}

/**
 * Makes a selector for one fixed token. Each call creates a separate cache, so call it once at
 * module level, as below. Unlike the joined lists, the selector also answers for an account
 * without a record, with a balance of '0', and it doesn't skip hidden records.
 */
const withBalanceOf = (token: FungibleToken) =>
  createSelector(
    [selectAllBalancesForAccount, (_state: RootState, accountAddress: string) => accountAddress],
    (balances, accountAddress): TokenWithKnownOrZeroBalance => ({
      ...token,
      balance: balances.find(({ tokenAddress }) => tokenAddress === token.address) ?? {
        balance: '0',
        accountAddress,
        tokenAddress: token.address,
        isCustomToken: false,
      },
    }),
  )

export const selectQskTokenWithBalanceByAccount = withBalanceOf(QSK)
export const selectZemtTokenWithBalanceByAccount = withBalanceOf(ZEMT)

/**
 * Going through the token selector takes over its '0' for an account without a record, so callers
 * needn't handle undefined.
 */
export const selectQskBalanceByAccount = (state: RootState, accountAddress: string): string =>
  selectQskTokenWithBalanceByAccount(state, accountAddress).balance.balance

export const selectZemtBalanceByAccount = (state: RootState, accountAddress: string): string =>
  selectZemtTokenWithBalanceByAccount(state, accountAddress).balance.balance
