/*
 * Keeps one chain connection for as long as the provider is mounted and hands its client down by
 * context. Effects steer the connection: they tell it of network changes, put it to sleep with the
 * app and close it at the end. In return it announces each new client, which renders the consumers
 * again. Both hooks throw outside the provider.
 */
import { createContext, type ReactNode, useContext, useEffect, useState, useSyncExternalStore } from 'react'
import { getAppState, subscribeToAppState } from '@/platform/appState'
import { useIsAppReady } from '@/security/ApplicationSecurityContext'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { AppStateType } from '@/types'
import { type ChainConnection, createChainConnection, type PublishedMorvek } from './chainConnection'

/** The first screen is painted before the node is asked. */
const FIRST_POLL_DELAY = 50

const LinkraContext = createContext<PublishedMorvek | undefined>(undefined)
/**
 * Kept apart from the client, because hear stays the same function: those who only pass blocks on
 * aren't rendered again for every head.
 */
const HeardBlocksContext = createContext<ChainConnection['hear'] | undefined>(undefined)

/** Gives out the read client of the selected network, anew for every new head. */
export function LinkraContextProvider({ children }: { children: ReactNode }) {
  const isAppReady = useIsAppReady()
  const network = useAppSelector(selectSelectedNetwork)
  // Made once, with the first network and asleep. Later networks reach it through use, which does
  // nothing on mount, when node and chain are still the same.
  const [connection] = useState(() => createChainConnection(network, true))

  useEffect(() => connection.use(network), [connection, network])
  useEffect(() => () => connection.close(), [connection])
  useEffect(() => {
    if (!isAppReady) return
    const follow = (state: AppStateType) => connection.sleep(state === AppStateType.BACKGROUND)
    // The app state is read when the timer fires, not when it is set, so an app that went to the
    // background within those 50 ms stays asleep.
    const timer = setTimeout(() => follow(getAppState()), FIRST_POLL_DELAY)
    const unsubscribe = subscribeToAppState(follow)
    return () => {
      clearTimeout(timer)
      unsubscribe()
    }
  }, [connection, isAppReady])

  // The snapshot must be the same object until something changes, or React would render without
  // end. The connection replaces its record only for a new head or another chain.
  const client = useSyncExternalStore(connection.subscribe, () => connection.client)
  return (
    <HeardBlocksContext.Provider value={connection.hear}>
      <LinkraContext.Provider value={client}>{children}</LinkraContext.Provider>
    </HeardBlocksContext.Provider>
  )
}

export function useMorvek(): PublishedMorvek {
  const client = useContext(LinkraContext)
  if (!client) throw new Error('useMorvekContext must be used within a UserContextProvider')
  return client
}

/** Passes on the blocks that the node tells of by itself, so that it needn't be asked for them. */
export function useHeardBlocks(): ChainConnection['hear'] {
  const hear = useContext(HeardBlocksContext)
  if (!hear) throw new Error('useHeardBlocks must be used within a LinkraContextProvider')
  return hear
}
