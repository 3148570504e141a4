import { useLayoutEffect, useState } from 'react'
import { SENTRY_DSN } from '@/constants/settings'
import { startCrashReports, stopCrashReports, wrapWithCrashReports } from '@/platform/crashReports'
import { useAppSelector } from '@/store/hooks'
import { selectSentryTrackingEnabled } from '@/store/selectors/preferenceSelectors'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { crashReportOptions } from './crashReportOptions'
import { Main } from './Main'

const WrappedMain = wrapWithCrashReports(Main)

/** Starts the crash reporter while the user allows it, before the main view is drawn for the first time. */
export function SentryInitialedMain() {
  const isAllowed = useAppSelector(selectSentryTrackingEnabled) && SENTRY_DSN !== ''
  const [view, setView] = useState<'none' | 'plain' | 'wrapped'>('none')

  useLayoutEffect(() => {
    try {
      if (isAllowed) startCrashReports(crashReportOptions)
      else stopCrashReports().catch(cause => warn(ERROR_EVENTS.APP, 'Crash reports did not stop', cause))
    } catch (cause) {
      warn(ERROR_EVENTS.APP, 'Crash reports did not start', cause)
    }
    // Once wrapped it stays so: another wrapping would build the whole application anew.
    setView(held => (isAllowed || held === 'wrapped' ? 'wrapped' : 'plain'))
  }, [isAllowed])

  if (view === 'none') return null
  return view === 'wrapped' ? <WrappedMain /> : <Main />
}
