/*
 * Keeps the list of devices, each found by its root address. Replacing a device or setting its
 * backup fields throws if it is unknown, while renaming and removing then do nothing. Adding and
 * removing set `position` from the index; the updates store the positions they are given.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { Device } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

type ByRootAddress = Pick<Device, 'rootAddress'>

export const initialDeviceState: Device[] = []

const indexOf = (state: Device[], rootAddress: string) =>
  state.findIndex(device => AddressUtils.compareAddresses(device.rootAddress, rootAddress))

/**
 * Keeps -1 from being used as an index. A throw in a reducer leaves the state untouched, since
 * Immer discards the draft.
 */
function requireIndex(state: Device[], rootAddress: string): number {
  const index = indexOf(state, rootAddress)
  if (index < 0) throw new Error(`Device with root address ${rootAddress} does not exist`)
  return index
}

export const DeviceSlice = createSlice({
  name: 'devices',
  initialState: initialDeviceState,
  reducers: {
    addDevice: (state, { payload }: PayloadAction<Device>) => {
      // Overrides any position in the payload: the first device gets 0, the next 1.
      state.push({ ...payload, position: state.length })
    },
    renameDevice: (state, { payload }: PayloadAction<ByRootAddress & { alias: string }>) => {
      const device = state[indexOf(state, payload.rootAddress)]
      if (device) device.alias = payload.alias
    },
    updateDevice: (state, { payload }: PayloadAction<ByRootAddress & { device: Device }>) => {
      state[requireIndex(state, payload.rootAddress)] = payload.device
    },
    bulkUpdateDevices: (state, { payload }: PayloadAction<Device[]>) => {
      // One unknown device throws and thereby discards the replacements made before it.
      for (const device of payload) state[requireIndex(state, device.rootAddress)] = device
    },
    removeDevice: (state, { payload }: PayloadAction<ByRootAddress>) => {
      const index = indexOf(state, payload.rootAddress)
      if (index < 0) return
      state.splice(index, 1)
      // Closes the gap: with 0, 1, 2 and index 1 removed, the last device goes from 2 to 1.
      state.forEach((device, position) => {
        device.position = position
      })
    },
    setDeviceIsBackup: (
      state,
      {
        payload,
      }: PayloadAction<ByRootAddress & { isBackup?: boolean; isBackupManual?: boolean; date?: string }>,
    ) => {
      const device = state[requireIndex(state, payload.rootAddress)]
      // A field left out of the payload becomes `undefined` here, so pass all that should remain.
      device.isBuckedUp = payload.isBackup
      device.isBackedUpManual = payload.isBackupManual
      device.lastBackupDate = payload.date
    },
    setDeviceState: (_state, { payload }: PayloadAction<{ updatedDevices: Device[] }>) =>
      payload.updatedDevices,
    resetDeviceState: () => initialDeviceState,
  },
})

export const {
  addDevice,
  renameDevice,
  updateDevice,
  bulkUpdateDevices,
  removeDevice,
  setDeviceIsBackup,
  setDeviceState,
  resetDeviceState,
} = DeviceSlice.actions
