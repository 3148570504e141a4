import type { Network } from '@/types'
import { AddressUtils, type QnsEntry } from '@/utils/AddressUtils'
import { queryClient } from '../queryClient'
import { fetchAddress, fetchNames } from './nameService'

export const NAMES_STALE_TIME = 300_000
const COLLECTING_TIME = 10

/** The names of the user's accounts and contacts on one chain: a list of {name, address}. */
export const qnsNamesQueryKey = (genesisId: string) => ['qns_names', genesisId]
/** The name of any one address. */
export const qnsNameQueryKey = (genesisId: string, address: string) => [
  'qns_name',
  genesisId,
  address.toLowerCase(),
]

interface Batch {
  addresses: string[]
  answer: Promise<QnsEntry[]>
}

const collecting = new Map<string, Batch>()

/** A list asks for the names of all its rows at once: they go in one call. */
export async function fetchName(network: Network, address: string): Promise<string> {
  const key = `${network.genesis.id} ${network.currentUrl}`
  let batch = collecting.get(key)
  if (!batch) {
    const addresses: string[] = []
    const answer = new Promise<void>(resolve => setTimeout(resolve, COLLECTING_TIME)).then(() => {
      collecting.delete(key)
      return fetchNames(network, addresses)
    })
    batch = { addresses, answer }
    collecting.set(key, batch)
  }
  const place = batch.addresses.push(address) - 1
  return (await batch.answer)[place]?.name ?? ''
}

export const qnsNameQuery = (network: Network, address: string) => ({
  queryKey: qnsNameQueryKey(network.genesis.id, address),
  queryFn: () => fetchName(network, address),
  staleTime: NAMES_STALE_TIME,
})

export const qnsAddressQuery = (network: Network, name: string) => ({
  queryKey: ['qns_address', network.genesis.id, name],
  queryFn: () => fetchAddress(network, name),
})

/** Reading the list also answers for each of its addresses alone. */
export const qnsNamesQuery = (network: Network, getAddresses: () => readonly string[]) => ({
  queryKey: qnsNamesQueryKey(network.genesis.id),
  queryFn: async (): Promise<QnsEntry[]> => {
    const entries = await fetchNames(network, getAddresses())
    for (const { address, name } of entries) {
      queryClient.setQueryData(qnsNameQueryKey(network.genesis.id, address), name)
    }
    return entries
  },
  staleTime: NAMES_STALE_TIME,
})

/** The entry of a name or address among the names known already. Asks nobody. */
export const loadQnsFromCache = (text: string, network: Network): QnsEntry | undefined =>
  AddressUtils.loadQnsFromCache(text, network, key => queryClient.getQueryData<QnsEntry[]>(key))

/** Names are looked up afresh, also those on the screen. */
export async function resetQns(): Promise<void> {
  const kinds = ['qns_names', 'qns_name', 'qns_address']
  await Promise.all(kinds.map(kind => queryClient.resetQueries({ queryKey: [kind] })))
}
