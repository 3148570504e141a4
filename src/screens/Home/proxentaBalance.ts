/*
 * Reads an account's Proxenta balance from the token's contract and serves it to components as a
 * cached query. The raw amount is kept beside two readable forms of it.
 */
import { useQuery } from '@tanstack/react-query'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import type { ContractReader } from '@/chain/tokens/tokenContracts'
import { CallReverted } from '@/chainkit/accountVisitor'
import { abis } from '@/constants/abis'
import { Proxenta } from '@/constants/tokens'
import { BigNutils } from '@/utils/BigNutils'

export interface ProxentaBalance {
  /** In base units. */
  original: string
  scaled: string
  /**
   * `useHeldTokens` passes this form to `tokensToAdd`, where exactly '0' means that the account
   * holds none.
   */
  formatted: string
}

export async function getProxentaBalance(
  client: ContractReader,
  accountAddress: string,
): Promise<ProxentaBalance> {
  const { decoded } = await client
    .account(Proxenta.address)
    .method(abis.QXP180.balanceOf)
    .call(accountAddress)
    .catch(cause => {
      // A revert gets a plain message and keeps its origin as the cause; other failures pass
      // through unchanged.
      throw cause instanceof CallReverted ? new Error('Reverted', { cause }) : cause
    })
  const original = String(decoded[0])
  const units = BigNutils(original).toHuman(Proxenta.decimals)
  return {
    original,
    scaled: units.toString,
    formatted: units.toTokenFormat_string(Proxenta.decimals),
  }
}

/** Begins the keys of the account's entries on all chains. */
export const getProxentaBalanceQueryKey = (accountAddress: string) => ['PROXENTA_BALANCE', accountAddress]

export function useGetProxentaBalance(accountAddress: string) {
  const client = useSteadyMorvek()
  // The genesis id comes last, so chains don't share an answer, yet the shorter key still
  // invalidates them all.
  return useQuery({
    queryKey: [...getProxentaBalanceQueryKey(accountAddress), client.genesis.id],
    queryFn: () => getProxentaBalance(client, accountAddress),
    enabled: !!accountAddress,
  })
}
