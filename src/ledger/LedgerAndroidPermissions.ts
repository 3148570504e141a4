import { useCallback, useEffect, useRef, useState } from 'react'
import { getAndroidApiLevel, requestAndroidPermissions } from '@/platform/androidPermissions'
import { openAppSettings } from '@/platform/links'
import { isAndroid } from '@/platform/os'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { scanPermissions } from './scanPermissions'

/** Asks by itself once, when the screen opens. A state for one screen, to be used as a hook. */
export function LedgerAndroidPermissions() {
  const [isGranted, setGranted] = useState<boolean>()
  const isFirstRequest = useRef(true)

  const checkPermissions = useCallback(async (isAutomatic = false) => {
    if (!isAndroid()) return
    try {
      const answer = await requestAndroidPermissions(scanPermissions(getAndroidApiLevel()))
      setGranted(answer.isGranted)
      if (answer.isGranted || !answer.isBlocked) return
      // A refusal for good may be only minutes old: the settings open for those who ask once more.
      if (isAutomatic || isFirstRequest.current) isFirstRequest.current = false
      else await openAppSettings()
    } catch (cause) {
      warn(ERROR_EVENTS.LEDGER, 'No answer about permissions', cause)
    }
  }, [])
  useEffect(() => {
    void checkPermissions(true)
  }, [checkPermissions])

  return {
    androidPermissionsGranted: isGranted === true,
    /** The user has said no, now or before. */
    arePermissionsMissing: isGranted === false,
    checkPermissions,
  }
}
