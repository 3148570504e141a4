import { type Account, type Device, ERROR_EVENTS } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import { error } from '@/utils/logger'
import { buildFirstAccount } from '../accountBuilder'
import type { RootState } from '../reducer'
import type { AccountSliceState } from '../slices/accountSlice'
import { type DelegationState, withoutSecret } from '../slices/delegationSlice'
import { completeSlice } from './completeSlice'
import { withNormalizedAccounts, withPlainAddresses, withReadableBalances } from './mendRecords'
import { migrateTree } from './migrateTree'
import type { StoredTree } from './migrations/tree'
import type { StoredEntry } from './readRootEntry'
import { PERSISTED_SLICES, type PersistedSlice } from './schema'

export interface RestoredState {
  slices: Partial<RootState>
  /** Slices that start anew although something is stored for them. */
  lost: PersistedSlice[]
  hasFailedMigration: boolean
}

/** The wallet's own list can't be read: to start without it would be to lose the wallet. */
export class DevicesUnreadableError extends Error {
  override name = 'DevicesUnreadableError'
}

/** What a start makes of the stored slices: of today's shape, and fit to be worked with. */
export function restoreState(entry: StoredEntry, initial: RootState): RestoredState {
  const { tree, failed } = migrateTree(entry.tree, entry.version)
  const slices: StoredTree = {}
  const lost = PERSISTED_SLICES.filter(slice => entry.unreadable.includes(slice))
  for (const slice of PERSISTED_SLICES) {
    if (tree[slice] === undefined) continue
    slices[slice] = completeSlice(initial[slice], tree[slice])
    if (slices[slice] !== undefined) continue
    delete slices[slice]
    lost.push(slice)
  }
  const stored = slices as Partial<RootState>
  if (lost.includes('devices') || isMissingDevices(stored, lost)) throw new DevicesUnreadableError()
  const restored = withoutOrphans(stored)
  if (restored !== stored) lost.push('accounts')
  return {
    slices: withPlainAddresses(
      withReadableBalances(withNormalizedAccounts(withAccounts(withoutStoredSecrets(restored)))),
    ),
    lost,
    hasFailedMigration: failed.length > 0,
  }
}

/** Accounts of a wallet that isn't there: the list got lost on the way, rather than never was. */
function isMissingDevices({ devices, accounts }: Partial<RootState>, lost: PersistedSlice[]): boolean {
  if (devices?.length) return false
  if (accounts?.accounts.some(account => !AccountUtils.isObservedAccount(account))) return true
  return !devices && lost.includes('accounts')
}

/** An account whose wallet is not in the list: one of them makes every screen fail. */
function withoutOrphans(slices: Partial<RootState>): Partial<RootState> {
  const { devices = [], accounts } = slices
  const hasDevice = ({ rootAddress }: Account) =>
    devices.some(device => AddressUtils.compareAddresses(device.rootAddress, rootAddress))
  const kept = accounts?.accounts.filter(
    account => AccountUtils.isObservedAccount(account) || hasDevice(account),
  )
  if (!accounts || kept?.length === accounts.accounts.length) return slices
  return { ...slices, accounts: { ...accounts, accounts: kept ?? [] } }
}

/** Earlier versions kept the sponsor's encrypted key beside the choice of the sponsor. */
function withoutStoredSecrets(slices: Partial<RootState>): Partial<RootState> {
  const { delegation } = slices
  const hasSecret = Object.values(delegation ?? {}).some(
    settings => settings.defaultDelegationAccount?.device?.wallet !== undefined,
  )
  if (!delegation || !hasSecret) return slices
  const cleaned: DelegationState = {}
  for (const [genesisId, settings] of Object.entries(delegation)) {
    const account = settings.defaultDelegationAccount
    cleaned[genesisId] = account
      ? { ...settings, defaultDelegationAccount: withoutSecret(account) }
      : settings
  }
  return { ...slices, delegation: cleaned }
}

/** Wallets whose accounts got lost are each given their first one again. */
function withAccounts(slices: Partial<RootState>): Partial<RootState> {
  const { devices = [], accounts } = slices
  if (devices.length === 0 || (accounts && accounts.accounts.length > 0)) return slices
  const restored = devices.reduce<Account[]>(addFirstAccount, [])
  const state: AccountSliceState = { accounts: restored, selectedAccount: restored[0]?.address }
  return { ...slices, accounts: state }
}

function addFirstAccount(accounts: Account[], device: Device): Account[] {
  try {
    return [...accounts, buildFirstAccount(device, accounts)]
  } catch (cause) {
    error(ERROR_EVENTS.SECURITY, 'No account could be restored for a wallet: ', cause)
    return accounts
  }
}
