/*
 * Stores new wallets together with their accounts, for local devices and for Ledger ones. The
 * thunks build the device and account records first, compare their addresses with those in the
 * store, and dispatch only when the checks have passed. The local thunks throw to their caller,
 * whereas the Ledger thunk turns every failure inside it into a rejected action.
 */
import {
  type Account,
  DEVICE_CREATION_ERRORS,
  DEVICE_TYPE,
  type Device,
  ERROR_EVENTS,
  type NewLedgerDevice,
} from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import { debug, error } from '@/utils/logger'
import { buildFirstAccount, buildNextAccount } from '../accountBuilder'
import { createAppAsyncThunk } from '../createAppAsyncThunk'
import { selectDevices } from '../selectors/deviceSelectors'
import { addAccount } from '../slices/accountSlice'
import { addDevice } from '../slices/deviceSlice'
import type { AppThunk, RootState } from '../types'

const { compareAddresses } = AddressUtils

/** The smallest whole number that no device has; gaps that removed ones left are used again. */
export const getNextDeviceIndex = (devices: Device[]): number => AccountUtils.getNextIndex(devices)

function hasAccount(state: RootState, address: string): boolean {
  return state.accounts.accounts.some(account => compareAddresses(account.address, address))
}

/** Adds a wallet with its first account. Nothing is stored unless both can be. */
export const addDeviceAndAccounts =
  (device: Device): AppThunk<Account> =>
  (dispatch, getState) => {
    // One snapshot serves both checks and the building of the account; nothing is awaited before
    // the dispatches, so it can't go stale.
    const state = getState()
    const isKnown = state.devices.some(known => compareAddresses(known.rootAddress, device.rootAddress))
    const account = buildFirstAccount(device, state.accounts.accounts)
    // A wallet without an account of its own could be neither used nor removed.
    if (isKnown || hasAccount(state, account.address)) throw new Error(DEVICE_CREATION_ERRORS.ADDRESS_EXISTS)
    dispatch(addDevice(device))
    dispatch(addAccount(account))
    return account
  }

/**
 * The accounts are read at the time of the dispatch, so a second call in a row already counts the
 * account that the first one added.
 */
export const addAccountForDevice =
  (device: Device): AppThunk<Account> =>
  (dispatch, getState) => {
    const account = buildNextAccount(device, getState().accounts.accounts)
    dispatch(addAccount(account))
    return account
  }

function buildLedgerDevice(request: NewLedgerDevice, devices: Device[]): Device {
  const { address, publicKey, chainCode } = request.rootAccount
  // The chain code is part of the xPub, so a device without one is refused before a record is
  // made.
  if (!chainCode) throw new Error('Failed to extract chaincode from ledger device')
  return {
    deviceId: request.deviceId,
    xPub: { publicKey, chainCode },
    index: getNextDeviceIndex(devices),
    rootAddress: address,
    type: DEVICE_TYPE.LEDGER,
    alias: request.alias,
    position: 0,
  }
}

export const addLedgerDeviceAndAccounts = createAppAsyncThunk<
  { device: Device; accounts: Account[] },
  NewLedgerDevice
>('device/addLedgerDeviceAndAccounts', async (request, { dispatch, getState, rejectWithValue }) => {
  try {
    debug(ERROR_EVENTS.LEDGER, 'Adding a ledger device')
    const devices = selectDevices(getState())
    const device = buildLedgerDevice(request, devices)
    const known = devices.find(({ rootAddress }) => compareAddresses(rootAddress, device.rootAddress))
    // A known wallet is no failure: the stored device is returned, and the empty list says that no
    // account was added.
    if (known) return { device: known, accounts: [] }

    // The third argument counts from one: indexes 0 and 2 are passed on with 1 and 3.
    const accounts = request.accounts.map(index => AccountUtils.getAccountForIndex(index, device, index + 1))
    // One account that isn't stored yet is enough to go on. An empty request ends here too, since
    // every() is true of an empty list.
    if (accounts.every(({ address }) => hasAccount(getState(), address))) {
      throw new Error(DEVICE_CREATION_ERRORS.ADDRESS_EXISTS)
    }
    dispatch(addDevice(device))
    dispatch(addAccount(accounts))
    return { device, accounts }
  } catch (cause) {
    error(ERROR_EVENTS.LEDGER, cause)
    // The caller gets this fixed text whatever went wrong, ADDRESS_EXISTS included; the real cause
    // is only in the log.
    return rejectWithValue('Failed to add ledger device')
  }
})
