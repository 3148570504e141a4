/*
 * Gives a callback that records a manual backup of one wallet with the present time. It formats
 * the date, then dispatches a thunk that does nothing if the wallet has left the store. A failure
 * in either step is logged and not thrown.
 */
import { useCallback } from 'react'
import { useI18nContext } from '@/i18n'
import { getTimeZone } from '@/platform/deviceInfo'
import { useAppDispatch } from '@/store/hooks'
import { ERROR_EVENTS } from '@/types'
import { DateUtils } from '@/utils/DateUtils'
import { warn } from '@/utils/logger'
import { markManualBackup } from './markManualBackup'

export function useMarkManualBackup(rootAddress: string) {
  const { locale } = useI18nContext()
  const dispatch = useAppDispatch()
  return useCallback(() => {
    try {
      // The time is read at the call, not at render. The default zone stands in when the device
      // gives none.
      const date = DateUtils.formatDateTime(Date.now(), locale, getTimeZone() ?? DateUtils.DEFAULT_TIMEZONE)
      dispatch(markManualBackup(rootAddress, date))
    } catch (cause) {
      // The user sees the secret all the same, and is asked for a backup again.
      warn(ERROR_EVENTS.SETTINGS, 'The backup could not be recorded', cause)
    }
  }, [dispatch, locale, rootAddress])
}
