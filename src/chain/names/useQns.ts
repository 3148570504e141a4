import { useQuery } from '@tanstack/react-query'
import { useCallback, useState } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { ERROR_EVENTS } from '@/types'
import type { QnsEntry } from '@/utils/AddressUtils'
import { warn } from '@/utils/logger'
import { queryClient } from '../queryClient'
import { qnsAddressQuery, qnsNameQuery, resetQns } from './nameQueries'
import { fetchAddress, hasNameService, ZERO_ADDRESS } from './nameService'

export interface Qns {
  /** Empty while it is not known, or when the address has none. */
  name: string
  address: string
  /** Gives `ZERO_ADDRESS` for an unregistered name, and nothing when the chain could not be asked. */
  getQnsAddress: (name: string) => Promise<string | undefined>
  /** One entry, whose name may be empty; none when the chain could not be asked. */
  getQnsName: (address: string) => Promise<QnsEntry[]>
  /** Whether nobody has the name yet; nothing when the chain could not be asked. */
  isSubdomainAvailable: (name: string) => Promise<boolean | undefined>
  /** While a lookup of this controller runs. */
  isLoading: boolean
  resetQns: () => Promise<void>
}

/** The name service of the selected network: the entry of `address` (or of `name`), and lookups. */
export function useQns({ name = '', address = '' }: Partial<QnsEntry> = {}): Qns {
  const network = useAppSelector(selectSelectedNetwork)
  const [running, setRunning] = useState(0)

  const lookup = useCallback(async <T>(work: () => Promise<T>): Promise<T | undefined> => {
    setRunning(count => count + 1)
    try {
      return await work()
    } catch (cause) {
      warn(ERROR_EVENTS.APP, 'Name lookup failed', cause)
      return undefined
    } finally {
      setRunning(count => count - 1)
    }
  }, [])

  const getQnsAddress = useCallback(
    // Never from a cache: a name can pass to another owner, and coins follow the answer.
    (text: string) => lookup(() => fetchAddress(network, text)),
    [network, lookup],
  )
  const getQnsName = useCallback(
    async (text: string) => {
      const found = await lookup(() => queryClient.fetchQuery(qnsNameQuery(network, text)))
      return found === undefined ? [] : [{ name: found, address: text }]
    },
    [network, lookup],
  )

  const isSubdomainAvailable = useCallback(
    async (text: string) => {
      const owner = await getQnsAddress(text)
      return owner === undefined ? undefined : owner === ZERO_ADDRESS
    },
    [getQnsAddress],
  )

  const query = address ? qnsNameQuery(network, address) : qnsAddressQuery(network, name)
  const { data: found = '' } = useQuery({
    ...query,
    enabled: hasNameService(network) && (address ? !name : !!name),
  })

  return {
    name: name || (address ? found : ''),
    address: address || found,
    getQnsAddress,
    getQnsName,
    isSubdomainAvailable,
    isLoading: running > 0,
    resetQns,
  }
}
