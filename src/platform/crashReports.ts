import * as Sentry from '@sentry/react-native'
import type { ComponentType } from 'react'

export interface CrashReportOptions {
  dsn: string
  environment: string
  tracesSampleRate: number
  /** An event whose message contains one of these texts is not sent. */
  ignoreErrors: string[]
}

export interface CrashReportContext {
  tags?: Record<string, string | undefined>
}

export function startCrashReports(options: CrashReportOptions): void {
  // Pictures, view trees and network bodies could carry a phrase or a key.
  Sentry.init({ ...options, attachScreenshot: false, attachViewHierarchy: false, sendDefaultPii: false })
}

export function stopCrashReports(): Promise<void> {
  return Sentry.close()
}

/** Does nothing while the reporter is not started. */
export function captureException(error: unknown, { tags = {} }: CrashReportContext = {}): void {
  Sentry.captureException(error, { tags })
}

export function wrapWithCrashReports<P extends Record<string, unknown>>(
  component: ComponentType<P>,
): ComponentType<P> {
  return Sentry.wrap(component)
}
