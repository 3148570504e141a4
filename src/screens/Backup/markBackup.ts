import { selectDevice } from '@/store/selectors/deviceSelectors'
import { setDeviceIsBackup } from '@/store/slices/deviceSlice'
import type { AppThunk } from '@/store/types'

type Marks = { isBackup: boolean } | { isBackupManual: boolean }

/** Leaves the mark of the other kind of backup as it is now: it can have changed since the screen opened. */
export const markBackup =
  (rootAddress: string, marks: Marks, date?: string): AppThunk =>
  (dispatch, getState) => {
    const device = selectDevice(getState(), rootAddress)
    if (!device) return
    dispatch(
      setDeviceIsBackup({
        rootAddress: device.rootAddress,
        isBackup: device.isBuckedUp ?? false,
        isBackupManual: device.isBackedUpManual ?? false,
        date: date ?? device.lastBackupDate,
        ...marks,
      }),
    )
  }
