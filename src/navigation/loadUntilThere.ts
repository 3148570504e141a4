const RETRY_MS = 2000

/** As the bundler's loader names it. Phones have all parts at hand: there nothing is fetched. */
const isFetchFailure = (cause: unknown) => cause instanceof Error && cause.name === 'AsyncRequireError'

/**
 * A browser may have lost its connection for a moment: a part that couldn't be fetched is asked for again. A part
 * that fails in itself fails each time, so the user is told.
 */
export async function loadUntilThere<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load()
    } catch (cause) {
      if (!isFetchFailure(cause)) throw cause
      await new Promise(resolve => setTimeout(resolve, RETRY_MS))
    }
  }
}
