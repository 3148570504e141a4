/*
 * Renders the name hooks in a bare component, with the real store and query client, against a
 * local network. The tests wait for what the hooks return or store, and inject faults to see
 * delays and failures. Store and query client are shared by both tests, so accounts added in the
 * first are still there in the second.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { Provider } from 'react-redux'
import { create, type ReactTestRenderer } from 'react-test-renderer'
import { afterAll, afterEach, expect, it, vi } from 'vitest'
import { createAppStore } from '@/store/createAppStore'
import { selectQnsNameOrAddress } from '@/store/selectors/accountSelectors'
import { addAccount } from '@/store/slices/accountSlice'
import { DEVICE_TYPE } from '@/types'
import { queryClient } from '../queryClient'
import { usePrefetchAllQns } from './usePrefetchAllQns'
import { type Qns, useQns } from './useQns'

const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
const { main } = localnet.control
const [ADA, BOB, EVE] = ['ad', 'b0', 'e5'].map(byte => `0x${byte.repeat(20)}`) as [string, string, string]
const store = createAppStore()
let view: ReactTestRenderer

afterEach(() => {
  // Unmounting stops the hooks, which would otherwise go on asking during the next test.
  view.unmount()
  localnet.faults.clear()
})
afterAll(() => localnet.stop())

/**
 * Hooks run only inside a component, so this one calls the hook it is given and draws nothing.
 */
function Caller({ useHook }: { useHook: () => void }) {
  useHook()
  return null
}

/** A busy machine is slow, not wrong. */
const SLOW = { timeout: 5000 }

function run(useHook: () => void) {
  view = create(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <Caller useHook={useHook} />
      </QueryClientProvider>
    </Provider>,
  )
}
const addWatched = (address: string) => {
  const account = { address, rootAddress: address, alias: 'x', index: -1, visible: true }
  store.dispatch(addAccount({ ...account, type: DEVICE_TYPE.LOCAL_WATCHED }))
}

it('stores the names of all accounts, also of one that is added later', async () => {
  const request = vi.spyOn(globalThis, 'fetch')
  main.setName('ada.qsk', ADA)
  main.setName('bob.qsk', BOB)
  addWatched(ADA)
  run(usePrefetchAllQns)
  const nameOf = (address: string) => selectQnsNameOrAddress(store.getState(), address)
  await vi.waitFor(() => expect(nameOf(ADA)).toBe('ada.qsk'), SLOW)
  // The list is already loaded and still fresh, so this name appears only if the hook notices the
  // missing address.
  addWatched(BOB)
  await vi.waitFor(() => expect(nameOf(BOB)).toBe('bob.qsk'), SLOW)
  localnet.faults.add({ match: '/accounts/', status: 500 })
  addWatched(EVE)
  // Leaves time for repeated requests to show up, if there were any.
  await new Promise(resolve => setTimeout(resolve, 200))
  // One failure is not asked about again and again.
  expect(request).toHaveBeenCalledTimes(3)
  request.mockRestore()
})

it('gives the entry of an address or a name, and looks up others', async () => {
  // Overwritten at each render, so the waits below read the latest result.
  const seen: Record<string, Qns> = {}
  main.setName('eve.qsk', EVE)
  run(() => {
    seen.byAddress = useQns({ name: '', address: EVE })
    seen.byName = useQns({ name: 'eve.qsk' })
    seen.plain = useQns()
  })
  // The entry without a name lasts only until the lookup answers, hence a check every millisecond.
  await vi.waitFor(() => expect(seen.byAddress).toMatchObject({ name: '', address: EVE }), {
    ...SLOW,
    interval: 1,
  })
  await vi.waitFor(() => expect(seen.byAddress?.name).toBe('eve.qsk'), SLOW)
  await vi.waitFor(() => expect(seen.byName?.address).toBe(EVE), SLOW)

  // Long enough to be seen on a busy machine.
  localnet.faults.add({ match: '/accounts/', delayMs: 300, times: 1 })
  // Not awaited yet, so that the loading state can be seen while the delayed answer is on its way.
  const lookup = seen.plain!.getQnsAddress('eve.qsk')
  await vi.waitFor(() => expect(seen.plain?.isLoading).toBe(true), { ...SLOW, interval: 1 })
  expect(await lookup).toBe(EVE)
  expect(await seen.plain!.getQnsName(EVE)).toEqual([{ name: 'eve.qsk', address: EVE }])
  await vi.waitFor(() => expect(seen.plain?.isLoading).toBe(false), SLOW)
  localnet.faults.add({ match: '/accounts/', status: 500 })
  // A failed lookup gives undefined here, it doesn't reject.
  expect(await seen.plain!.getQnsAddress('eve.qsk')).toBeUndefined()
  localnet.faults.clear()

  main.setName('renamed.qsk', EVE)
  // The old name is still cached; after the reset the mounted hook shows the new one.
  await seen.plain!.resetQns()
  await vi.waitFor(() => expect(seen.byAddress?.name).toBe('renamed.qsk'), SLOW)
})
