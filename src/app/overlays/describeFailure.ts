/** An error's own members don't show in its JSON text: they are named here. */
const namedMembers = (cause: unknown) =>
  cause instanceof Error ? { name: cause.name, message: cause.message, stack: cause.stack } : cause

/** One text for the crash reporter, whatever was thrown. */
export function describeFailure(tag: string, cause: unknown, details: unknown): string {
  try {
    return `${JSON.stringify(namedMembers(cause))}${JSON.stringify(details)}`
  } catch {
    return [tag, String(cause), String(details)].join(' - ')
  }
}
