/*
 * Stores token balances by network, then by account, as one list of records per account. Account
 * and token addresses are normalized on the way in, so the reducers can match them as exact text.
 * Removing a token merely hides its record, and adding it again reveals it;
 * removeBalancesByAddress is what really deletes an account's lists.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { ERROR_EVENTS, NETWORK_TYPE, type TokenBalance } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { debug } from '@/utils/logger'
import { mergeArrays } from '@/utils/mergeArrays'
import { shareUnchanged } from '../shareUnchanged'

export type AccountBalances = Record<string, TokenBalance[]>
export type BalanceState = Record<NETWORK_TYPE, AccountBalances>

/**
 * Names one account's list on one network; most payloads extend it.
 */
interface Bucket {
  network: NETWORK_TYPE
  accountAddress: string
}

export const initialState: BalanceState = {
  [NETWORK_TYPE.MAIN]: {},
  [NETWORK_TYPE.TEST]: {},
  [NETWORK_TYPE.SOLO]: {},
  [NETWORK_TYPE.OTHER]: {},
}

const normalized = (balance: TokenBalance): TokenBalance => ({
  ...balance,
  tokenAddress: HexUtils.normalize(balance.tokenAddress),
})

/** The account's list, created when missing. */
function listOf(state: BalanceState, { network, accountAddress }: Bucket): TokenBalance[] {
  const address = HexUtils.normalize(accountAddress)
  // Tolerates a state that lacks this network's entry.
  state[network] ??= {}
  state[network][address] ??= []
  // Read back from the state, so that what callers push or change ends up in the store.
  return state[network][address]
}

/**
 * Matches exact text, so callers must pass a normalized token address.
 */
function setHidden(list: TokenBalance[], tokenAddress: string, isHidden: boolean): void {
  for (const balance of list) {
    if (balance.tokenAddress === tokenAddress) balance.isHidden = isHidden
  }
}

export const BalanceSlice = createSlice({
  name: 'balances',
  initialState,
  reducers: {
    /** Adding a token that was hidden shows its old record again. */
    addTokenBalance: (state, { payload }: PayloadAction<Bucket & { balance: TokenBalance }>) => {
      const list = listOf(state, payload)
      const balance = normalized(payload.balance)
      const stored = list.find(({ tokenAddress }) => tokenAddress === balance.tokenAddress)
      if (stored) {
        debug(ERROR_EVENTS.TOKENS, 'balance already present showing it', stored)
        setHidden(list, balance.tokenAddress, false)
      } else {
        debug(ERROR_EVENTS.TOKENS, 'creating balance ', balance)
        // The length before the push puts the token last: with three records, hidden ones
        // included, it gets position 3.
        list.push({ ...balance, position: list.length })
      }
    },
    updateTokenBalances: (state, { payload }: PayloadAction<Bucket & { newBalances: TokenBalance[] }>) => {
      const list = listOf(state, payload)
      const merged = mergeArrays(list, payload.newBalances.map(normalized), 'tokenAddress', ['isHidden'])
      // Reuses the stored list when the merge brought nothing new, so a refresh with equal amounts
      // doesn't make selectors recompute.
      state[payload.network][HexUtils.normalize(payload.accountAddress)] = shareUnchanged(list, merged)
    },
    removeTokenBalance: (state, { payload }: PayloadAction<Bucket & { tokenAddress: string }>) => {
      debug(ERROR_EVENTS.TOKENS, `Removing balance ${payload.tokenAddress}`)
      // The record and its amount stay, so lookups by address still find them.
      setHidden(listOf(state, payload), HexUtils.normalize(payload.tokenAddress), true)
    },
    changeBalancePosition: (
      state,
      { payload }: PayloadAction<Bucket & { updatedAccountBalances: TokenBalance[] }>,
    ) => {
      const list = listOf(state, payload)
      // Replaces records where they stand. The array order stays, and any new order lies in the
      // position fields of the replacements. Entries without a stored record are ignored, and of
      // two for one token the last wins.
      const updated = new Map(payload.updatedAccountBalances.map(normalized).map(b => [b.tokenAddress, b]))
      list.forEach((balance, index) => {
        const replacement = updated.get(balance.tokenAddress)
        if (replacement) list[index] = replacement
      })
    },
    removeBalancesByAddress: (
      state,
      { payload }: PayloadAction<{ network: NETWORK_TYPE; accountAddress: string | string[] }>,
    ) => {
      const accounts = state[payload.network]
      if (!accounts) return
      // Wrapping and flattening lets one address and a list of them take the same path. An account
      // without an entry is no error.
      for (const address of [payload.accountAddress].flat()) delete accounts[HexUtils.normalize(address)]
    },
    resetBalancesState: () => initialState,
  },
})

export const {
  addTokenBalance,
  updateTokenBalances,
  removeTokenBalance,
  changeBalancePosition,
  removeBalancesByAddress,
  resetBalancesState,
} = BalanceSlice.actions
