import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Provider } from 'react-redux'
import { subscribeToAppState } from '@/platform/appState'
import { useApplicationSecurity } from '@/security/ApplicationSecurityContext'
import { AppStateType, ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { PersistedCacheProvider } from './caches/PersistedCacheProvider'
import { StateStore } from './StateStore'

interface Props {
  children: ReactNode
  /** Lays the splash over the application until that is ready. */
  renderSplash: (application: ReactNode) => ReactNode
  /** The wallet's stored state can't be read. Erases it only after the user has confirmed that. */
  renderUnreadable: (ways: { retry: () => void; reset: () => Promise<void> }) => ReactNode
}

/** Writes what is left. A failure here must not keep the wallet from closing. */
function saveQuietly(store: StateStore | undefined): void {
  try {
    store?.save()
  } catch (cause) {
    error(ERROR_EVENTS.ENCRYPTION, 'Failed to store the state: ', cause)
  }
}

/** Builds the state over the store that the vault hands out, and follows it to the next one. */
export function StoreContextProvider({ children, renderSplash, renderUnreadable }: Props) {
  const { stateStore: handle, images, attachStateOwner, resetApplication } = useApplicationSecurity()
  const open = useRef<StateStore>(undefined)
  const [view, setView] = useState<StateStore | 'unreadable'>()
  const [attempt, setAttempt] = useState(0)

  // An ordinary effect would first let an empty screen be painted.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt reads the same store again
  useLayoutEffect(() => {
    if (open.current) {
      open.current.moveTo(handle, images)
      return
    }
    try {
      open.current = StateStore.enter(handle, images)
      setView(open.current)
    } catch (cause) {
      error(ERROR_EVENTS.ENCRYPTION, "The stored state can't be opened: ", cause)
      setView('unreadable')
    }
  }, [handle, images, attempt])

  const store = view instanceof StateStore ? view : undefined
  useEffect(() => store && attachStateOwner(store), [store, attachStateOwner])

  useEffect(() => {
    // The system may end an application in the background without a word.
    const unsubscribe = subscribeToAppState(state => {
      if (state !== AppStateType.ACTIVE) saveQuietly(open.current)
    })
    return () => {
      unsubscribe()
      saveQuietly(open.current)
      open.current?.leave()
      open.current = undefined
    }
  }, [])

  if (view === 'unreadable') {
    return renderUnreadable({ retry: () => setAttempt(attempt + 1), reset: resetApplication })
  }
  if (!store) return null
  return renderSplash(
    <Provider store={store.store}>
      <PersistedCacheProvider>{children}</PersistedCacheProvider>
    </Provider>,
  )
}
