import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { DerivationPath, type NewLedgerDevice } from '@/types'

/** Never written to storage. */
export interface CacheState {
  mnemonic?: string[]
  privateKey?: string
  newLedgerDevice?: NewLedgerDevice
  isAppLoading: boolean
  /** The user has asked for the balances, and waits for them. */
  isTokensOwnedLoading: boolean
  derivedPath: DerivationPath
  userHasBeenAskedForBuckup: boolean
  googleDriveBackupEnabled: boolean
}

const initialCacheState: CacheState = {
  mnemonic: undefined,
  privateKey: undefined,
  newLedgerDevice: undefined,
  isAppLoading: false,
  isTokensOwnedLoading: false,
  derivedPath: DerivationPath.QSK,
  userHasBeenAskedForBuckup: false,
  googleDriveBackupEnabled: false,
}

export const CacheSlice = createSlice({
  name: 'cache',
  initialState: initialCacheState,
  reducers: {
    /** Not for secrets of real wallets: every reader of the store would see them. They stay in the operation that needs them. */
    setMnemonic: (state, { payload }: PayloadAction<string[] | undefined>) => {
      state.mnemonic = payload
    },
    /** As `setMnemonic`. */
    setPrivateKey: (state, { payload }: PayloadAction<string | undefined>) => {
      state.privateKey = payload
    },
    setNewLedgerDevice: (state, { payload }: PayloadAction<NewLedgerDevice | undefined>) => {
      state.newLedgerDevice = payload
    },
    setIsAppLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.isAppLoading = payload
    },
    setIsTokensOwnedLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.isTokensOwnedLoading = payload
    },
    setDerivedPath: (state, { payload }: PayloadAction<DerivationPath>) => {
      state.derivedPath = payload
    },
    resetCacheState: () => initialCacheState,
  },
})

export const {
  setMnemonic,
  setPrivateKey,
  setNewLedgerDevice,
  setIsAppLoading,
  setIsTokensOwnedLoading,
  setDerivedPath,
  resetCacheState,
} = CacheSlice.actions
