import { useCallback } from 'react'
import { useI18nContext } from '@/i18n'
import { getTimeZone } from '@/platform/deviceInfo'
import { useAppDispatch } from '@/store/hooks'
import { ERROR_EVENTS } from '@/types'
import { DateUtils } from '@/utils/DateUtils'
import { warn } from '@/utils/logger'
import { markBackup } from './markBackup'

/** Records a backup, or its end, with the present time. */
export function useMarkBackup(rootAddress: string) {
  const { locale } = useI18nContext()
  const dispatch = useAppDispatch()
  return useCallback(
    (marks: Parameters<typeof markBackup>[1]) => {
      try {
        const zone = getTimeZone() ?? DateUtils.DEFAULT_TIMEZONE
        dispatch(markBackup(rootAddress, marks, DateUtils.formatDateTime(Date.now(), locale, zone)))
      } catch (cause) {
        // The user is asked for a backup again.
        warn(ERROR_EVENTS.SETTINGS, 'The backup could not be recorded', cause)
      }
    },
    [dispatch, locale, rootAddress],
  )
}
