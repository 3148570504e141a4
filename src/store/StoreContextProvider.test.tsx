/*
 * Mounts the store provider inside the real security provider and switches the simulated device
 * offline, online, away and back, to see which state survives. Screen publishes the store it is
 * given in the shared `shown` object, and the tests wait on that object to learn whether the
 * application is on the screen. A test keeps the store from before the interruption, dispatches to
 * it while nothing is shown, then looks for the record in the store that appears afterwards.
 */
import { useEffect } from 'react'
import { useStore } from 'react-redux'
import { act, create, type ReactTestRenderer } from 'react-test-renderer'
import { afterEach, expect, it, vi } from 'vitest'
import { browserDevice } from '@/platform/browser/device'
import { ApplicationSecurityProvider } from '@/security/ApplicationSecurityProvider'
import { AUTO_LOCK_AFTER_MS } from '@/security/autoLock'
import { decodeRootEntry, ROOT_ENTRY } from '@/security/rootEntry'
import { applicationSecurity } from '@/security/vault'
import { ActivityType, SecurityLevelType, WALLET_STATUS } from '@/types'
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

/**
 * The cleanup matters as much as the effect: an empty `shown.store` is how a test sees that the
 * application has left the screen.
 */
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
/**
 * Each poll runs an empty act, which lets pending effects and state updates finish. The throw
 * narrows the type for the return.
 */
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

// Unmounting comes first, so that going online again doesn't bring the application back into the
// old tree.
afterEach(async () => {
  await act(async () => root?.unmount())
  browserDevice.isOnline = true
})

const sent = { id: '0x1', txId: '0x1', type: ActivityType.TRANSFER_QSK, timestamp: 1, from: address('a1') }

async function show() {
  await act(async () => {
    root = create(
      <ApplicationSecurityProvider
        renderLockScreen={nothing}
        renderBlockedScreen={nothing}
        renderProblemScreen={nothing}
        renderOfflineScreen={nothing}
        renderUpgrade={nothing}
      >
        <StoreContextProvider renderSplash={application => application} renderUnreadable={nothing}>
          <Screen />
        </StoreContextProvider>
      </ApplicationSecurityProvider>,
    )
  })
}

it('keeps what a sender records after the connection was lost', async () => {
  await show()
  const before = await shownStore()
  // Set only to be undone: a state that waited for its handle has its cache reset on entering, so
  // the flag must be false later.
  before.dispatch(setIsAppLoading(true))
  await setOnline(false)
  expect(shown.store).toBeUndefined()
  // The node's answer was on its way when the screen went.
  before.dispatch(addActivity(sent))
  await setOnline(true)

  const after = await shownStore()
  expect(after.getState().activities.activities).toEqual([sent])
  expect(after.getState().cache.isAppLoading).toBe(false)
  // Forces the pending write, so that the stored entry can be decoded right away.
  applicationSecurity.flushState()
  const { instance, encryptionKey = '' } = applicationSecurity.getState().stateStore ?? {}
  expect(decodeRootEntry(instance?.getString(ROOT_ENTRY) ?? '', encryptionKey).activities).toEqual({
    activities: [sent],
  })
})

it('locks an iPhone that comes back offline after five minutes, and loses nothing', async () => {
  browserDevice.platform = 'ios'
  browserDevice.biometric = 'face'
  await show()
  const before = await shownStore()
  await act(() => applicationSecurity.migrateOnboarding(SecurityLevelType.BIOMETRIC, undefined, () => {}))
  const prompts = browserDevice.biometricPrompts
  // Only the return sees the shifted clock, so the two absences don't add up. The result counts
  // prompts since the start of the test: 0 after the short absence, 1 in total after the long one.
  const comeBackAfter = async (awayMs: number) => {
    await act(async () => browserDevice.leave())
    const now = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + awayMs)
    await act(async () => browserDevice.comeBack())
    now.mockRestore()
    await vi.waitFor(() => expect(applicationSecurity.getState().walletStatus).toBe(WALLET_STATUS.UNLOCKED))
    return browserDevice.biometricPrompts - prompts
  }
  await setOnline(false)
  before.dispatch(addActivity({ ...sent, id: '0x2', txId: '0x2' }))
  expect(await comeBackAfter(AUTO_LOCK_AFTER_MS - 1000)).toBe(0)
  expect(await comeBackAfter(AUTO_LOCK_AFTER_MS + 1000)).toBe(1)
  await setOnline(true)
  const after = await shownStore()
  // A state that had merely waited would bring the same store back. A different one was read from
  // the stored entry, so the record made offline must have been written before.
  expect(after).not.toBe(before)
  expect(after.getState().activities.activities.map(({ id }) => id)).toContain('0x2')
})
