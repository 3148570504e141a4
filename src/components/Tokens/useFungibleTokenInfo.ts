/*
 * Reads a token's facts from its contract and passes them to the component one by one as they
 * arrive. Each answer is stored with the address and client it belongs to, and is used only while
 * both still match. QSK is answered from its constant without a read.
 */
import { useCallback, useEffect, useState } from 'react'
import type { PublishedMorvek } from '@/chain/node/chainConnection'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { getTokenDecimals, getTokenName, getTokenSymbol } from '@/chain/tokens/tokenContracts'
import { QSK } from '@/constants/tokens'
import { ERROR_EVENTS, type FungibleToken } from '@/types'
import { warn } from '@/utils/logger'

type TokenFacts = Pick<FungibleToken, 'name' | 'symbol' | 'decimals'>

/** Hands out each fact as soon as it is read. */
async function readFacts(
  address: string,
  client: PublishedMorvek,
  onRead: (facts: Partial<TokenFacts>) => void = () => {},
): Promise<TokenFacts> {
  // The reads run in sequence, so a failure keeps the earlier facts and skips the later ones.
  const decimals = await getTokenDecimals(address, client)
  onRead({ decimals })
  const symbol = await getTokenSymbol(address, client)
  onRead({ symbol })
  const name = await getTokenName(address, client)
  onRead({ name })
  return { name, symbol, decimals }
}

interface Answer extends Partial<TokenFacts> {
  address?: string
  client: PublishedMorvek
  error: unknown
}

/** What a token's contract says of it. A fact that could not be read is absent. */
export function useFungibleTokenInfo(address?: string) {
  const client = useSteadyMorvek()
  const [answer, setAnswer] = useState<Answer>()

  useEffect(() => {
    if (!address || address === QSK.address) return undefined
    // Cleanup clears this flag. Reads under way aren't stopped, but their results no longer reach
    // the state.
    let isCurrent = true
    const add = (read: Partial<Answer>) => {
      if (!isCurrent) return
      setAnswer(last => {
        // Facts for the same address and client are merged: decimals first, then symbol, then
        // name. Otherwise a fresh answer starts with no error.
        const isSame = last?.address === address && last.client === client
        return { ...(isSame ? last : { address, client, error: null }), ...read }
      })
    }
    readFacts(address, client, add).catch(error => {
      warn(ERROR_EVENTS.TOKENS, 'Token contract not readable', error)
      add({ error })
    })
    return () => {
      isCurrent = false
    }
  }, [address, client])

  // Reads any token on demand without touching the state; a failure rejects to the caller.
  const fetchData = useCallback((token: string) => readFacts(token, client), [client])
  // After a change of address the old answer lingers in state until the first new read, so it is
  // filtered out here.
  const read = answer?.address === address && answer?.client === client ? answer : undefined
  const facts: Partial<TokenFacts> | undefined = address === QSK.address ? QSK : read
  return {
    name: facts?.name,
    symbol: facts?.symbol,
    decimals: facts?.decimals,
    error: read?.error ?? null,
    address,
    fetchData,
  }
}
