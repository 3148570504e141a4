/*
 * Supplies the search screen's list from the store.
 */
import { useMemo } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectAllDapps, selectVisitedUrls } from '@/store/selectors/discoverySelectors'
import { mapHistoryUrls } from './HistoryUrl'
import { isQuery, searchHistory } from './searchHistory'

/** The history, or what matches the query once that is long enough. */
export function useBrowserSearch(query: string) {
  const visited = useAppSelector(selectVisitedUrls)
  const dapps = useAppSelector(selectAllDapps)
  // Memoised apart from the search, so typing doesn't map the visits again.
  const history = useMemo(() => mapHistoryUrls(visited, dapps), [visited, dapps])
  const isValidQuery = isQuery(query)
  // For a short query this is the `history` array itself, newest visit first; search results are
  // sorted by name instead.
  const results = useMemo(
    () => (isValidQuery ? searchHistory(query, history, dapps) : history),
    [isValidQuery, query, history, dapps],
  )
  return { results, isValidQuery }
}
