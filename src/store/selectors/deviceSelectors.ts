/*
 * Reads the devices in display order, by type or by root address. The stored order needn't be the
 * display order, so the lists go through `selectDevicesState`, which sorts a copy because `sort`
 * would reorder the store's own array in place.
 */
import { createSelector } from '@reduxjs/toolkit'
import { DEVICE_TYPE } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import type { RootState } from '../types'
import { createListSelector } from './createListSelector'

const selectStoredDevices = (state: RootState) => state.devices

/** All devices in display order. */
export const selectDevicesState = createListSelector([selectStoredDevices], devices =>
  [...devices].sort((a, b) => a.position - b.position),
)

/**
 * Both are needed: a device without a selected account doesn't count as onboarded.
 */
export const selectHasOnboarded = (state: RootState): boolean =>
  state.devices.length > 0 && Boolean(state.accounts.selectedAccount)

export const selectDevice = createSelector(
  [selectStoredDevices, (_state: RootState, rootAddress?: string) => rootAddress],
  (devices, rootAddress) =>
    devices.find(device => AddressUtils.compareAddresses(device.rootAddress, rootAddress)),
)

/**
 * Without a type all devices come back, in a new array; the order is the sorted one either way.
 */
export const selectDevices = createListSelector(
  [selectDevicesState, (_state: RootState, type?: DEVICE_TYPE) => type],
  (devices, type) => (type ? devices.filter(device => device.type === type) : devices.slice()),
)

export const selectLedgerDevices = (state: RootState) => selectDevices(state, DEVICE_TYPE.LEDGER)

/** Private-key wallets are not among them. */
export const selectLocalDevices = (state: RootState) => selectDevices(state, DEVICE_TYPE.LOCAL_MNEMONIC)
