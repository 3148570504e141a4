/*
 * Keeps delegation settings per genesis id: the known urls and the default option, url, account
 * and token. Reducers reach an entry through `settingsOf`, which makes it if absent. When a listed
 * url is deleted, or the default account is removed with its wallet, an option that relied on it
 * falls back to none. Removals of accounts and devices arrive as actions of their own slices, so
 * this state follows them without a separate dispatch.
 */
import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit'
import { genesisesId } from '@/constants/networks'
import { ZEMT } from '@/constants/tokens'
import { type AccountWithDevice, type DelegationSettings, DelegationType } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { removeAccount, removeAccountsByDevice } from './accountSlice'
import { removeDevice } from './deviceSlice'

/** By genesis id. */
export type DelegationState = Record<string, DelegationSettings>

/**
 * A function, so that each network gets its own `urls` array.
 */
const noDelegation = (): DelegationSettings => ({
  urls: [],
  defaultDelegationOption: DelegationType.NONE,
  defaultToken: ZEMT.symbol,
})

const initialDelegationState: DelegationState = {
  [genesisesId.main]: noDelegation(),
  [genesisesId.test]: noDelegation(),
}

function settingsOf(state: DelegationState, genesisId: string): DelegationSettings {
  // Stores the defaults under an unknown id first, so that what callers write to the result lands
  // in the state.
  state[genesisId] ??= noDelegation()
  return state[genesisId]
}

/** The copy would outlive the wallet's removal, and its encrypted secret could still sign. */
export function withoutSecret(account: AccountWithDevice): AccountWithDevice {
  if (!account.device) return account
  // Splits `wallet` off and copies the rest, leaving the caller's account as it was.
  const { wallet: _secret, ...device } = account.device
  return { ...account, device }
}

/**
 * Checks each network on its own, since the same account can be the default in several.
 */
function clearDefaultAccount(
  state: DelegationState,
  isRemoved: (account: AccountWithDevice) => boolean,
): void {
  for (const settings of Object.values(state)) {
    const account = settings.defaultDelegationAccount
    if (!account || !isRemoved(account)) continue
    delete settings.defaultDelegationAccount
    // A choice that doesn't rest on the account, such as delegation by url, stays.
    if (settings.defaultDelegationOption === DelegationType.ACCOUNT) {
      settings.defaultDelegationOption = DelegationType.NONE
    }
  }
}

export const DelegationSlice = createSlice({
  name: 'delegation',
  initialState: initialDelegationState,
  reducers: {
    addDelegationUrl: (state, { payload }: PayloadAction<{ url: string; genesisId: string }>) => {
      const { urls } = settingsOf(state, payload.genesisId)
      // Exact comparison: the same url with a trailing slash is a second entry.
      if (!urls.includes(payload.url)) urls.push(payload.url)
    },
    deleteDelegationUrl: (state, { payload }: PayloadAction<{ url: string; genesisId: string }>) => {
      const settings = settingsOf(state, payload.genesisId)
      if (!settings.urls.includes(payload.url)) return
      settings.urls = settings.urls.filter(url => url !== payload.url)
      if (settings.defaultDelegationUrl !== payload.url) return
      delete settings.defaultDelegationUrl
      // The default url is gone, but an option that didn't use it is still valid.
      if (settings.defaultDelegationOption === DelegationType.URL) {
        settings.defaultDelegationOption = DelegationType.NONE
      }
    },
    setDefaultDelegationOption: (
      state,
      { payload }: PayloadAction<{ type: DelegationType; genesisId: string }>,
    ) => {
      settingsOf(state, payload.genesisId).defaultDelegationOption = payload.type
    },
    setDefaultDelegationAccount: (
      state,
      { payload }: PayloadAction<{ delegationAccount?: AccountWithDevice; genesisId: string }>,
    ) => {
      const settings = settingsOf(state, payload.genesisId)
      if (payload.delegationAccount) {
        settings.defaultDelegationAccount = withoutSecret(payload.delegationAccount)
      } else {
        delete settings.defaultDelegationAccount
      }
    },
    setDefaultDelegationUrl: (state, { payload }: PayloadAction<{ url?: string; genesisId: string }>) => {
      // Has to be read before `settingsOf`, which creates the entry and would make this false
      // every time.
      const isNew = !state[payload.genesisId]
      const settings = settingsOf(state, payload.genesisId)
      if (payload.url) {
        settings.defaultDelegationUrl = payload.url
        // An existing entry keeps its list as it is and takes the url as default alone.
        if (isNew) settings.urls.push(payload.url)
      } else {
        delete settings.defaultDelegationUrl
      }
    },
    setDefaultDelegationToken: (state, { payload }: PayloadAction<{ token: string; genesisId: string }>) => {
      settingsOf(state, payload.genesisId).defaultToken = payload.token
    },
    resetDelegationState: () => initialDelegationState,
  },
  extraReducers: builder => {
    builder.addCase(removeAccount, (state, { payload }) => {
      clearDefaultAccount(state, ({ address }) => AddressUtils.compareAddresses(address, payload.address))
    })
    // Both actions carry a `rootAddress`, which covers every account of the device, where the case
    // above matches a single address. Redux Toolkit requires matchers to come after `addCase`.
    builder.addMatcher(isAnyOf(removeAccountsByDevice, removeDevice), (state, { payload }) => {
      clearDefaultAccount(state, ({ rootAddress }) =>
        AddressUtils.compareAddresses(rootAddress, payload.rootAddress),
      )
    })
  },
})

/**
 * `addDelegationUrl` is not exported here; the tests take an action of that name from
 * `../actions/delegationActions`, which also accepts a callback for urls already present.
 */
export const {
  deleteDelegationUrl,
  setDefaultDelegationOption,
  setDefaultDelegationAccount,
  setDefaultDelegationUrl,
  setDefaultDelegationToken,
  resetDelegationState,
} = DelegationSlice.actions
