/*
 * Checks what the user sees and what gets locked when a change of the security method fails,
 * overlaps another or outlives its screen, and how backup facts become a row's variant. The hook
 * runs in a real store and translation provider, while the security context is replaced by two
 * mock functions. Each hook test programs updateSecurityMethod first, then calls open and works
 * with the update function it returns.
 */
import { act } from 'react'
import { Provider } from 'react-redux'
import { create } from 'react-test-renderer'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TranslationProvider } from '@/i18n'
import { subscribeToToasts } from '@/platform/toast'
import { createAppStore } from '@/store/createAppStore'
import { DEVICE_TYPE } from '@/types'
import { backupState } from './backupState'
import { useSecurityUpdate } from './useSecurityUpdate'

/**
 * Vitest moves vi.mock above the imports, so the object its factory refers to has to be hoisted as
 * well.
 */
const security = vi.hoisted(() => ({ updateSecurityMethod: vi.fn(), lockApplication: vi.fn() }))
vi.mock('@/security/ApplicationSecurityContext', () => ({ useApplicationSecurity: () => security }))

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  // The lock after a failed change waits on a timer, which the tests move by hand.
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.resetAllMocks()
})

type Update = ReturnType<typeof useSecurityUpdate>

/**
 * Hooks run only inside a component: this one hands the hook's result out at each render.
 */
function Caller({ report }: { report: (update: Update) => void }) {
  report(useSecurityUpdate())
  return null
}

function open() {
  const store = createAppStore()
  const toasts: (string | undefined)[] = []
  // Toasts are kept as their first text, or as 'hide' for a request to close one.
  subscribeToToasts(request => toasts.push(request === 'hide' ? request : request.options.text1))
  let update: Update = async () => {}
  let leave = () => {}
  const report = (latest: Update) => {
    update = latest
  }
  act(() => {
    const view = create(
      <Provider store={store}>
        <TranslationProvider>
          <Caller report={report} />
        </TranslationProvider>
      </Provider>,
    )
    leave = () => view.unmount()
  })
  // The update returned here is the one reported by the time act has ended; later renders don't
  // replace it in the test's hands.
  return { store, toasts, update, leave: () => act(leave) }
}

it('says that a failed change was taken back', async () => {
  security.updateSecurityMethod.mockResolvedValue(false)
  const { toasts, update } = open()
  await update('111111', '222222')
  expect(toasts).toEqual([
    'The security update has failed and your security method has been reverted to the previous one.',
  ])
  expect(security.lockApplication).not.toHaveBeenCalled()
})

it('locks after a change that could not be taken back, even if the screen was left', async () => {
  security.updateSecurityMethod.mockRejectedValue(new Error('keychain'))
  const { store, toasts, update, leave } = open()
  await update('111111')
  expect(toasts).toEqual(['The security update has failed. Locking the application'])
  expect(store.getState().cache.isAppLoading).toBe(true)
  // Leaving before the time is up proves that unmounting doesn't cancel the lock. At 4999 ms
  // nothing has happened, and the one further millisecond makes it 5000.
  leave()
  vi.advanceTimersByTime(4999)
  expect(security.lockApplication).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(security.lockApplication).toHaveBeenCalledOnce()
  expect(store.getState().cache.isAppLoading).toBe(false)
})

it('runs one change at a time', async () => {
  // The mock's promise stays open until finish is called, which keeps the first change running
  // while the second is tried.
  let finish = (_isUpdated: boolean) => {}
  security.updateSecurityMethod.mockReturnValue(
    new Promise(resolve => {
      finish = resolve
    }),
  )
  const { update } = open()
  const first = update('111111', '222222')
  // Both calls use the same function from the same render, so the hook has to notice the running
  // change without a new render. The second call must also settle while the first is still open,
  // or this await would hang.
  await update('111111', '333333')
  finish(true)
  await first
  expect(security.updateSecurityMethod.mock.calls).toEqual([['111111', '222222']])
})

it.each([
  [{ type: DEVICE_TYPE.LOCAL_MNEMONIC }, 'error'],
  [{ type: DEVICE_TYPE.LOCAL_MNEMONIC, isBuckedUp: true }, 'success'],
  [{ type: DEVICE_TYPE.LOCAL_PRIVATE_KEY, isBackedUpManual: true }, 'success'],
  [{ type: DEVICE_TYPE.LEDGER, isBackedUpManual: true }, 'neutral'],
])('%o shows as %s', (device, variant) => {
  expect(backupState(device)).toBe(variant)
})
