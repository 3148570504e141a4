import { IsRestoringProvider, QueryClientProvider } from '@tanstack/react-query'
import { type ReactNode, useEffect, useState } from 'react'
import { clientPersister } from './clientPersister'
import { queryClient } from './queryClient'

/** Questions to servers wait until the stored answers are back; what is answered later gets stored. */
export function ServerDataProvider({ children }: { children: ReactNode }) {
  const [isRestoring, setIsRestoring] = useState(() => !clientPersister.isEmpty())
  useEffect(() => {
    if (!isRestoring) return clientPersister.follow()
    // What can't be read was removed: everything is asked for again.
    const end = () => setIsRestoring(false)
    clientPersister.restore().then(end, end)
  }, [isRestoring])
  return (
    <QueryClientProvider client={queryClient}>
      <IsRestoringProvider value={isRestoring}>{children}</IsRestoringProvider>
    </QueryClientProvider>
  )
}
