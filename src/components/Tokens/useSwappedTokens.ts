/*
 * Resolves the two addresses of a swap to token details, each on its own. An address on the
 * official list is answered straight from the store; for any other the contract is read, and the
 * token stays undefined until that read gives one.
 */
import { useEffect, useState } from 'react'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import type { FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { labelled } from '@/utils/tokenLabel'
import { getCustomTokenInfo } from './getCustomTokenInfo'

/** The official token at the address, else what its contract says. */
function useTokenAt(address: string): FungibleToken | undefined {
  const listed = useAppSelector(selectOfficialTokens)
  const official = listed.find(token => AddressUtils.compareAddresses(token.address, address))
  const network = useAppSelector(selectSelectedNetwork)
  const client = useSteadyMorvek()
  const [fromChain, setFromChain] = useState<FungibleToken>()

  // A boolean in the dependencies, not the token itself: a new token object for the same address
  // starts no new read.
  const isListed = official !== undefined
  useEffect(() => {
    if (isListed) return undefined
    let isCurrent = true
    getCustomTokenInfo({ tokenAddress: address, morvekClient: client, network }).then(token => {
      if (isCurrent) setFromChain(token)
    })
    // An answer that comes after a change of address, client or network, or after unmounting, is
    // dropped.
    return () => {
      isCurrent = false
    }
  }, [isListed, address, client, network])

  // The token read for an earlier address stays in the state until the next answer, and this
  // comparison keeps it from passing for the current one.
  return official ?? (fromChain?.address === address ? labelled(fromChain, listed) : undefined)
}

export function useSwappedTokens(receivedTokenAddress: string, paidTokenAddress: string) {
  return { paidToken: useTokenAt(paidTokenAddress), receivedToken: useTokenAt(receivedTokenAddress) }
}
