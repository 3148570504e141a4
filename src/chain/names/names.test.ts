/*
 * Runs name lookups against a local network: single addresses, batched names and answers from the
 * cache. Each test registers the names it needs, and the cache and the injected faults are cleared
 * after each one.
 */
import { afterAll, afterEach, expect, it, vi } from 'vitest'
import { defaultMainNetwork } from '@/constants/networks'
import { NETWORK_TYPE } from '@/types'
import { queryClient } from '../queryClient'
import { loadQnsFromCache, qnsNameQuery, qnsNamesQuery } from './nameQueries'
import { fetchAddress, ZERO_ADDRESS } from './nameService'

/**
 * Hoisted so that the network is connected before the imported modules are loaded.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
afterAll(() => localnet.stop())
afterEach(() => {
  queryClient.clear()
  localnet.faults.clear()
})

const network = defaultMainNetwork
/**
 * Mixed case, to show where letter case is kept and where it is ignored.
 */
const ADA = `0x${'Ad'.repeat(20)}`
const BOB = `0x${'b0'.repeat(20)}`

it('finds the address of a name, and tells an unregistered one from a failed lookup', async () => {
  localnet.control.main.setName('ada.qsk', ADA)
  // The name is trimmed and put in lower case before it is asked for.
  expect(await fetchAddress(network, ' Ada.qsk ')).toBe(ADA.toLowerCase())
  expect(await fetchAddress(network, 'nobody.qsk')).toBe(ZERO_ADDRESS)
  // This network type has no contract, so the zero address comes back without a call.
  expect(await fetchAddress({ ...network, type: NETWORK_TYPE.OTHER }, 'ada.qsk')).toBe(ZERO_ADDRESS)
  localnet.control.main.setNode(1, false)
  // A failure has to reject; the zero address would wrongly say that the name is free.
  await expect(fetchAddress(network, 'ada.qsk')).rejects.toThrow()
  localnet.control.main.setNode(1, true)
})

it('asks for the names of a whole list in one call', async () => {
  localnet.control.main.setName('ada.qsk', ADA)
  const calls = vi.spyOn(globalThis, 'fetch')
  const ask = (address: string) => queryClient.fetchQuery(qnsNameQuery(network, address))
  // All three start within the 10 ms in which `fetchName` collects addresses. The invalid one is
  // not sent, but keeps its place with an empty name.
  expect(await Promise.all([ask(ADA), ask(BOB), ask('no address')])).toEqual(['ada.qsk', '', ''])
  expect(calls).toHaveBeenCalledTimes(1)
  calls.mockRestore()
})

it('answers from the names of accounts and contacts', async () => {
  localnet.control.main.setName('ada.qsk', ADA)
  expect(loadQnsFromCache(ADA, network)).toBeUndefined()
  await queryClient.fetchQuery(qnsNamesQuery(network, () => [ADA, BOB]))
  expect(loadQnsFromCache(ADA.toLowerCase(), network)?.name).toBe('ada.qsk')
  expect(loadQnsFromCache('ada.qsk', network)?.address).toBe(ADA)
  // Reading the list also filled the entry of each single address, even one without a name.
  expect(queryClient.getQueryData(qnsNameQuery(network, BOB).queryKey)).toBe('')
})
