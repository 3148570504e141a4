import { useEffect, useState } from 'react'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import type { FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { getCustomTokenInfo } from './getCustomTokenInfo'

/** The official token at the address, else what its contract says. */
function useTokenAt(address: string): FungibleToken | undefined {
  const official = useAppSelector(selectOfficialTokens).find(token =>
    AddressUtils.compareAddresses(token.address, address),
  )
  const network = useAppSelector(selectSelectedNetwork)
  const client = useSteadyMorvek()
  const [fromChain, setFromChain] = useState<FungibleToken>()

  const isListed = official !== undefined
  useEffect(() => {
    if (isListed) return undefined
    let isCurrent = true
    getCustomTokenInfo({ tokenAddress: address, morvekClient: client, network }).then(token => {
      if (isCurrent) setFromChain(token)
    })
    return () => {
      isCurrent = false
    }
  }, [isListed, address, client, network])

  return official ?? (fromChain?.address === address ? fromChain : undefined)
}

export function useSwappedTokens(receivedTokenAddress: string, paidTokenAddress: string) {
  return { paidToken: useTokenAt(paidTokenAddress), receivedToken: useTokenAt(receivedTokenAddress) }
}
