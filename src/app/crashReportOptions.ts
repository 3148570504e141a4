/*
 * Settings handed to the crash reporter when the user allows it.
 */
import { SENTRY_DSN, WALLET_CONNECT_RELAY_URL } from '@/constants/settings'
import type { CrashReportOptions } from '@/platform/crashReports'

/**
 * A sample rate of 1 traces every transaction. Texts in `ignoreErrors` match as parts of a
 * message, so short ones drop a lot.
 */
export const crashReportOptions: CrashReportOptions = {
  dsn: SENTRY_DSN,
  tracesSampleRate: 1,
  environment: 'production',
  // Lost connections: they say nothing about the application.
  ignoreErrors: [
    `WebSocket connection failed for host: ${WALLET_CONNECT_RELAY_URL}`,
    'HttpError:',
    'Error in Beat WebSocket',
    "Cannot find native module 'ExpoLocalization'",
  ],
}
