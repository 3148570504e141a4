/*
 * Follows handleChangeNode through one store and one running node: a move from a dead node to a
 * living one, a network left during the search, and a network with no living node. The steps build
 * on each other's state, so their order matters.
 */
import { expect, test } from 'vitest'
import { defaultMainNetwork } from '@/constants/networks'
import { validateAndAddCustomNode } from '@/store/actions/networkActions'
import { createAppStore } from '@/store/createAppStore'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { changeSelectedNetwork, updateCustomNetwork } from '@/store/slices/networkSlice'
import { startNode } from '@/store/testing/startNode'
import { handleChangeNode } from './handleChangeNode'

test('the nodes of a network take over from each other, without moving the user', async () => {
  const store = createAppStore()
  const alive = await startNode()
  await store.dispatch(validateAndAddCustomNode({ url: alive, name: 'Mine' })).unwrap()
  const network = selectSelectedNetwork(store.getState())
  const dead = 'http://localhost:1'
  const updatedNetwork = { ...network, urls: [dead, alive], currentUrl: dead }
  // The dead node comes first and is the one in use, so the search has to fail once before it
  // finds the other.
  store.dispatch(updateCustomNetwork({ id: network.id, updatedNetwork }))
  expect(selectSelectedNetwork(store.getState()).currentUrl).toBe(dead)
  await store.dispatch(handleChangeNode())
  expect(selectSelectedNetwork(store.getState()).currentUrl).toBe(alive)
  expect(store.getState().networks.isNodeError).toBe(false)

  store.dispatch(updateCustomNetwork({ id: network.id, updatedNetwork: { ...updatedNetwork, urls: [dead] } }))
  // Not awaited on purpose: the thunk notes the selected network before its first wait, so the
  // switch on the next line falls into the middle of its search.
  const leaving = store.dispatch(handleChangeNode())
  store.dispatch(changeSelectedNetwork(defaultMainNetwork))
  await leaving
  expect(store.getState().networks).toMatchObject({ isNodeError: false, selectedNetwork: 'mainnet' })
  // The same dead list again, but now the user stays. That the error appears shows that it was the
  // switch that held it back before.
  store.dispatch(changeSelectedNetwork(network))
  await store.dispatch(handleChangeNode())
  expect(store.getState().networks.isNodeError).toBe(true)
})
