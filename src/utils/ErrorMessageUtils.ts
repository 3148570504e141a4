/** A readable text for whatever was thrown; for log lines only. */
function getErrorMessage(value: unknown): string {
  if (typeof value === 'string') return value
  if (value instanceof Error) return value.message
  try {
    return JSON.stringify(value) ?? String(value)
  } catch {
    return 'Unknown error'
  }
}

export const ErrorMessageUtils = { getErrorMessage }
