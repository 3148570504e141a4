import { selectDevice } from '@/store/selectors/deviceSelectors'
import { setDeviceIsBackup } from '@/store/slices/deviceSlice'
import type { AppThunk } from '@/store/types'

/** Leaves the mark of the other kind of backup as it is now: it can have changed since the screen opened. */
export const markManualBackup =
  (rootAddress: string, date: string): AppThunk =>
  (dispatch, getState) => {
    const device = selectDevice(getState(), rootAddress)
    if (!device) return
    dispatch(
      setDeviceIsBackup({
        rootAddress: device.rootAddress,
        isBackup: device.isBuckedUp ?? false,
        isBackupManual: true,
        date,
      }),
    )
  }
