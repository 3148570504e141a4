/*
 * Checks the rules behind the settings screens: which node addresses are accepted, how networks
 * are grouped, and how the default fee payer is kept. The first two are plain functions called
 * with small inputs. The payer is a hook, so it is rendered inside a real store, and its latest
 * result is read from a variable outside the component. That last test is one long sequence, in
 * which each step relies on the state left by the one before.
 */
import { act } from 'react'
import { Provider } from 'react-redux'
import { create } from 'react-test-renderer'
import { afterEach, expect, it, vi } from 'vitest'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { i18n } from '@/i18n'
import { addDelegationUrl } from '@/store/actions/delegationActions'
import { createAppStore } from '@/store/createAppStore'
import { addAccount } from '@/store/slices/accountSlice'
import { addDevice } from '@/store/slices/deviceSlice'
import { changeSelectedNetwork } from '@/store/slices/networkSlice'
import { account, device } from '@/store/testing/fixtures'
import { DEVICE_TYPE, DelegationType, NETWORK_TYPE, type Network } from '@/types'
import { networkSections } from './network/networkSections'
import { nodeUrlError } from './nodes/nodeUrlError'
import { useDefaultDelegation } from './transactions/useDefaultDelegation'

const LL = i18n().en
/**
 * A copy of the main network that keeps its type and genesis, so it belongs with the main networks
 * and only its id and address are its own.
 */
const mine: Network = { ...defaultMainNetwork, id: 'mine', currentUrl: 'https://mine.example' }

// Each row pairs an address with the expected message, where an empty message means that the
// address is accepted.
it.each([
  ['', 'Enter a valid URL'],
  ['mine', 'URL must be https or localhost'],
  ['http://mine.example', 'URL must be https or localhost'],
  ['https://mine.example', 'Network already in use'],
  ['https://mine.example/', ''],
  ['http://localhost:8669', ''],
  [defaultMainNetwork.currentUrl.replace('127.0.0.1', 'localhost'), ''],
])('judges the node address %j', (url, error) => {
  expect(nodeUrlError(url, [mine], LL)).toBe(error)
})

it('lists networks by chain, and no empty kind', () => {
  const other = { ...mine, type: NETWORK_TYPE.OTHER }
  // Reduces the sections to their titles, as only the grouping and its order matter here.
  const titles = (networks: Network[]) => networkSections(networks, LL).map(({ title }) => title)
  expect(titles([defaultTestNetwork, mine, defaultMainNetwork])).toEqual(['Main Networks', 'Test Networks'])
  expect(titles([other])).toEqual(['Other Networks'])
})

afterEach(() => {
  vi.unstubAllGlobals()
})

/**
 * Written anew by each render of Hook, so it must be read after act has finished and not be copied
 * beforehand.
 */
let delegation: ReturnType<typeof useDefaultDelegation>
function Hook() {
  delegation = useDefaultDelegation()
  return null
}

it('keeps one default payer for each chain, and only one that can pay', () => {
  // React expects this flag wherever act is used outside a test library that sets it; afterEach
  // takes it away again.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  const store = createAppStore()
  const phrase = device('a1')
  const key = device('b1', { type: DEVICE_TYPE.LOCAL_PRIVATE_KEY })
  store.dispatch(addDevice(phrase))
  store.dispatch(addDevice(key))
  store.dispatch(addAccount(account('a1', 'a1')))

  act(() => {
    create(
      <Provider store={store}>
        <Hook />
      </Provider>,
    )
  })
  const url = 'https://sponsor.example'
  // The same address is added on both chains, since it is chosen later on each of them.
  for (const { genesis } of [defaultMainNetwork, defaultTestNetwork]) {
    const callbackIfAlreadyPresent = () => undefined
    store.dispatch(addDelegationUrl({ url, genesisId: genesis.id, callbackIfAlreadyPresent }))
  }
  act(() => delegation.setSelectedDelegationUrl(url))
  // An account on a private key device is ignored, so the address chosen just before must still be
  // the payer.
  act(() => delegation.setSelectedDelegationAccount({ ...account('b1', 'b1'), device: key }))
  expect(delegation).toMatchObject({
    selectedDelegationOption: DelegationType.URL,
    selectedDelegationUrl: url,
  })
  // An account on a recovery phrase device is accepted and replaces the address, which must be
  // gone afterwards.
  act(() => delegation.setSelectedDelegationAccount({ ...account('a1', 'a1'), device: phrase }))
  expect(delegation).toMatchObject({
    selectedDelegationOption: DelegationType.ACCOUNT,
    selectedDelegationAccount: { address: phrase.rootAddress },
    selectedDelegationUrl: undefined,
  })

  // The other chain has had no choice made yet, so it starts at none although the first one has an
  // account.
  act(() => {
    store.dispatch(changeSelectedNetwork(defaultTestNetwork))
  })
  expect(delegation.selectedDelegationOption).toBe(DelegationType.NONE)
  act(() => delegation.setSelectedDelegationUrl(url))
  // Back on the first chain its account is still there, untouched by the address just chosen on
  // the test network.
  act(() => {
    store.dispatch(changeSelectedNetwork(defaultMainNetwork))
  })
  expect(delegation.selectedDelegationOption).toBe(DelegationType.ACCOUNT)
  act(() => delegation.setNoDelegation())
  expect(delegation).toMatchObject({
    selectedDelegationOption: DelegationType.NONE,
    selectedDelegationAccount: undefined,
  })
})
