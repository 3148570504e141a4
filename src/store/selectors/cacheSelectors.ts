/*
 * Reads the latest block, cached app data, sessions and pending transactions straight from the
 * store. Apart from the shortened block id, values come back as stored.
 */
import type { RootState } from '../types'

export const selectLatestBeat = (state: RootState) => state.beat.latestBeat

/** The first 8 bytes of the latest block's id. */
export const selectBlockRef = (state: RootState): string => state.beat.latestBeat.id.slice(0, 18)

export const selectMnemonic = (state: RootState) => state.cache.mnemonic
export const selectPrivateKey = (state: RootState) => state.cache.privateKey
export const selectNewLedgerDevice = (state: RootState) => state.cache.newLedgerDevice
export const selectIsAppLoading = (state: RootState) => state.cache.isAppLoading
export const selectIsTokensOwnedLoading = (state: RootState) => state.cache.isTokensOwnedLoading
export const selectDerivedPath = (state: RootState) => state.cache.derivedPath
export const selectGoogleDriveBackupEnabled = (state: RootState) => state.cache.googleDriveBackupEnabled

export const selectWcState = (state: RootState) => state.sessions

/**
 * Without a topic no lookup is made; a topic with no session gives undefined as well.
 */
export const selectVerifyContext = (state: RootState, topic?: string) =>
  topic ? state.sessions[topic] : undefined

/**
 * Ids are compared exactly, without the lowercasing of `selectActivity`, so the spelling must be
 * the stored one.
 */
export const selectPendingTx = (state: RootState, id: string) =>
  state.pending.pendingTransactions.find(pending => pending.id === id)
