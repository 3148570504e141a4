import type { ComponentType } from 'react'
import { browserDevice } from './browser/device'
import type { CrashReportContext, CrashReportOptions } from './crashReports'

export type { CrashReportContext, CrashReportOptions }

// Reports of the browser build stay in the browser, where tests and developers read them.
export function startCrashReports(_options: CrashReportOptions): void {}

export async function stopCrashReports(): Promise<void> {}

export function captureException(error: unknown, { tags = {} }: CrashReportContext = {}): void {
  browserDevice.crashReports.push({ message: String(error), tags })
}

export function wrapWithCrashReports<P extends Record<string, unknown>>(
  component: ComponentType<P>,
): ComponentType<P> {
  return component
}
