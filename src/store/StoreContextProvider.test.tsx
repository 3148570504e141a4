import { useEffect } from 'react'
import { useStore } from 'react-redux'
import { act, create, type ReactTestRenderer } from 'react-test-renderer'
import { afterEach, expect, it, vi } from 'vitest'
import { browserDevice } from '@/platform/browser/device'
import { ApplicationSecurityProvider } from '@/security/ApplicationSecurityProvider'
import { decodeRootEntry, ROOT_ENTRY } from '@/security/rootEntry'
import { applicationSecurity } from '@/security/vault'
import { ActivityType } from '@/types'
import type { AppStore } from './createAppStore'
import { StoreContextProvider } from './StoreContextProvider'
import { addActivity } from './slices/activitiesSlice'
import { setIsAppLoading } from './slices/cacheSlice'
import { address } from './testing/fixtures'

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true })
// The renderer announces its retirement at each use.
vi.spyOn(console, 'error').mockImplementation(() => {})

let root: ReactTestRenderer | undefined
/** Of the application on the screen. */
const shown: { store?: AppStore } = {}

function Screen() {
  const held = useStore()
  useEffect(() => {
    shown.store = held as AppStore
    return () => {
      shown.store = undefined
    }
  }, [held])
  return null
}

const nothing = () => null
async function shownStore(): Promise<AppStore> {
  await vi.waitUntil(async () => {
    await act(async () => {})
    return shown.store !== undefined
  })
  if (!shown.store) throw new Error('There is no application')
  return shown.store
}
const setOnline = (isOnline: boolean) =>
  act(async () => {
    browserDevice.isOnline = isOnline
  })

afterEach(async () => {
  await act(async () => root?.unmount())
  browserDevice.isOnline = true
})

it('keeps what a sender records after the connection was lost', async () => {
  await act(async () => {
    root = create(
      <ApplicationSecurityProvider
        renderLockScreen={nothing}
        renderBlockedScreen={nothing}
        renderProblemScreen={nothing}
        renderOfflineScreen={nothing}
      >
        <StoreContextProvider renderSplash={application => application} renderUnreadable={nothing}>
          <Screen />
        </StoreContextProvider>
      </ApplicationSecurityProvider>,
    )
  })
  const before = await shownStore()
  before.dispatch(setIsAppLoading(true))
  await setOnline(false)
  expect(shown.store).toBeUndefined()
  // The node's answer was on its way when the screen went.
  const sent = { id: '0x1', txId: '0x1', type: ActivityType.TRANSFER_QSK, timestamp: 1, from: address('a1') }
  before.dispatch(addActivity(sent))
  await setOnline(true)

  const after = await shownStore()
  expect(after.getState().activities.activities).toEqual([sent])
  expect(after.getState().cache.isAppLoading).toBe(false)
  applicationSecurity.flushState()
  const { instance, encryptionKey = '' } = applicationSecurity.getState().stateStore ?? {}
  expect(decodeRootEntry(instance?.getString(ROOT_ENTRY) ?? '', encryptionKey).activities).toEqual({
    activities: [sent],
  })
})
