import { QueryClient } from '@tanstack/react-query'

/** Everything fetched from servers lives here. Imports nothing of the app, so that any layer above may. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      retry: 0,
      staleTime: 30_000,
      refetchOnWindowFocus: true,
      refetchOnMount: true,
      refetchOnReconnect: true,
      refetchInterval: false,
      refetchIntervalInBackground: false,
    },
  },
})
