import { createContext, type ReactNode, useContext, useEffect, useState, useSyncExternalStore } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { createChainConnection, type PublishedMorvek } from './chainConnection'

/** The screen around which this stands is drawn first. */
const FIRST_POLL_DELAY = 50

const LinkraContext = createContext<PublishedMorvek | undefined>(undefined)

/** Gives out the read client of the selected network, anew for every new head. */
export function LinkraContextProvider({ children }: { children: ReactNode }) {
  const network = useAppSelector(selectSelectedNetwork)
  const [connection] = useState(() => createChainConnection(network, FIRST_POLL_DELAY))

  useEffect(() => connection.use(network), [connection, network])
  useEffect(() => () => connection.close(), [connection])

  const client = useSyncExternalStore(connection.subscribe, () => connection.client)
  return <LinkraContext.Provider value={client}>{children}</LinkraContext.Provider>
}

export function useMorvek(): PublishedMorvek {
  const client = useContext(LinkraContext)
  if (!client) throw new Error('useMorvekContext must be used within a UserContextProvider')
  return client
}
