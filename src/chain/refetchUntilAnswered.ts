import type { Query } from '@tanstack/react-query'

const FIRST_PAUSE = 2000
const LONGEST_PAUSE = 30_000

/** As `refetchInterval` of a query: what was never answered is asked for again soon, with growing pauses. */
export const refetchUntilAnswered =
  (usual: () => number | false) =>
  // Of any query: only its state counts.
  ({ state }: { state: Pick<Query['state'], 'data' | 'status' | 'errorUpdateCount'> }): number | false =>
    state.status === 'error' && state.data === undefined
      ? Math.min(FIRST_PAUSE * 2 ** (state.errorUpdateCount - 1), LONGEST_PAUSE)
      : usual()
