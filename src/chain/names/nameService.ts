import { z } from 'zod'
import { MorvekClient } from '@/chainkit/client'
import { abis } from '@/constants/abis'
import { CONTRACTS } from '@/constants/settings'
import { NETWORK_TYPE, type Network } from '@/types'
import { AddressUtils, type QnsEntry } from '@/utils/AddressUtils'

/** What the name service gives for a name without an address. */
export const ZERO_ADDRESS = `0x${'0'.repeat(40)}`

/** Addresses asked for in one call of the contract. */
const BATCH = 100

const CONTRACT: Partial<Record<NETWORK_TYPE, string>> = {
  [NETWORK_TYPE.MAIN]: CONTRACTS.main.nameUtility,
  [NETWORK_TYPE.TEST]: CONTRACTS.test.nameUtility,
}

/** Chains other than the two built-in ones have no names. */
export const hasNameService = ({ type }: Network): boolean => CONTRACT[type] !== undefined

async function readTexts(network: Network, method: 'getNames' | 'getAddresses', list: string[]) {
  const address = CONTRACT[network.type]
  if (!address || list.length === 0) return list.map(() => '')
  const contract = MorvekClient.at(network.currentUrl).contracts.load(address, [abis.QskDomains[method]])
  const [texts] = (await contract.read[method]?.(list)) ?? []
  return z.array(z.string()).length(list.length).parse(texts)
}

/** One entry for each address, in order; its `name` is empty when the address has none. */
export async function fetchNames(network: Network, addresses: readonly string[]): Promise<QnsEntry[]> {
  const valid = addresses.filter(address => AddressUtils.regexPattern().test(address))
  const names = new Map<string, string>()
  for (let start = 0; start < valid.length; start += BATCH) {
    const batch = valid.slice(start, start + BATCH)
    const texts = await readTexts(network, 'getNames', batch)
    batch.forEach((address, i) => {
      names.set(address, texts[i] ?? '')
    })
  }
  return addresses.map(address => ({ address, name: names.get(address) ?? '' }))
}

/** The address that a name stands for now, `ZERO_ADDRESS` when it is not registered. */
export async function fetchAddress(network: Network, name: string): Promise<string> {
  const [address] = await readTexts(network, 'getAddresses', [name.trim().toLowerCase()])
  return address || ZERO_ADDRESS
}
