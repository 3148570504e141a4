/*
 * Reads a voting round from the DAO's contracts and wraps each read in a React Query hook. The
 * reads form a chain: the round id selects the apps, and the ids of those apps select the shares,
 * so the later hooks stay idle until their input exists. Every hook uses the main-network client.
 * Contract answers pass through zod schemas, so an answer of the wrong type rejects the read.
 */
import { useQuery } from '@tanstack/react-query'
import { z } from 'zod'
import type { ContractClause, MorvekClient } from '@/chainkit/client'
import { abis } from '@/constants/abis'
import {
  MOSSBAY_DAO_ALLOCATION_POOL_CONTRACT,
  MOSSBAY_DAO_ROUNDSHARE_VOTING_CONTRACT,
} from '@/constants/ecosystem'
import { useMainnetMorvekClient } from '../node/useMorvekClient'
import { dappsSchema, type MossbayDaoDApp } from './mossbayDapps'

/** What an app receives in a round, in percent. */
export interface AppRoundShare {
  app: string
  share: number
  unallocatedShare: number
}

const { RoundshareVoting, RoundsharePool } = abis.MossbayDao

const loadVoting = (client: MorvekClient) =>
  client.contracts.load(MOSSBAY_DAO_ROUNDSHARE_VOTING_CONTRACT, Object.values(RoundshareVoting))

/**
 * The contract counts in hundredths of a percent: 1250n becomes 12.5. An undefined value counts as
 * 0n and gives 0, while a value of another type fails the parse.
 */
const hundredths = z
  .bigint()
  .default(0n)
  .transform(value => Number(value) / 100)

/** The round's number as decimal text. */
export async function getCurrentAllocationsRoundId(client: MorvekClient): Promise<string> {
  // The optional call and the empty fallback leave `id` undefined when the method is not there;
  // the parse below then throws, so no made-up round id gets out.
  const [id] = (await loadVoting(client).read.currentRoundId?.()) ?? []
  return z.bigint().parse(id).toString()
}

export async function getRoundXApps(client: MorvekClient, roundId?: string): Promise<MossbayDaoDApp[]> {
  if (!roundId) return []
  // Without an answer `apps` is undefined and the schema rejects it. Only a missing round id gives
  // an empty list.
  const [apps] = (await loadVoting(client).read.getAppsOfRound?.(BigInt(roundId))) ?? []
  return dappsSchema.parse(apps)
}

/** One call for each app, in the order of their ids. */
export function getAppsShareClauses(
  client: MorvekClient,
  appIds: readonly string[],
  roundId: string,
): ContractClause[] {
  const { clause } = client.contracts.load(MOSSBAY_DAO_ALLOCATION_POOL_CONTRACT, [
    RoundsharePool.getAppShares,
  ])
  return appIds.flatMap(id => clause.getAppShares?.(BigInt(roundId), id) ?? [])
}

export async function getXAppsShares(
  client: MorvekClient,
  appIds: readonly string[],
  roundId: string,
): Promise<AppRoundShare[]> {
  const clauses = getAppsShareClauses(client, appIds, roundId)
  const results = await client.transactions.executeMultipleClausesCall(clauses)
  // Results are matched to apps by position alone, so the clauses must keep the order of `appIds`.
  // A result that is absent counts as failed, and one failed clause rejects the whole read; the
  // message numbers clauses from 1.
  return appIds.map((app, index) => {
    const { success, result } = results[index] ?? { success: false, result: {} }
    if (!success) throw new Error(`Clause ${index + 1} reverted with reason ${result.errorMessage}`)
    const [share, unallocatedShare] = result.array ?? []
    return { app, share: hundredths.parse(share), unallocatedShare: hundredths.parse(unallocatedShare) }
  })
}

export const getCurrentAllocationsRoundIdQueryKey = () => ['currentAllocationsRoundId']
export const getRoundXAppsQueryKey = (roundId?: string) => ['round', roundId, 'getXApps']
export const getXAppsSharesQueryKey = (roundId?: string) => [roundId, 'ALL']

export function useCurrentAllocationsRoundId() {
  const client = useMainnetMorvekClient()
  return useQuery({
    queryKey: getCurrentAllocationsRoundIdQueryKey(),
    queryFn: () => getCurrentAllocationsRoundId(client),
  })
}

export function useRoundXApps(roundId?: string) {
  const client = useMainnetMorvekClient()
  return useQuery({
    queryKey: getRoundXAppsQueryKey(roundId),
    queryFn: () => getRoundXApps(client, roundId),
    enabled: Boolean(roundId),
  })
}

export function useXAppsShares(appIds: readonly string[], roundId?: string) {
  const client = useMainnetMorvekClient()
  return useQuery({
    queryKey: getXAppsSharesQueryKey(roundId),
    // The empty text only satisfies the type: `enabled` keeps the query from starting without a
    // round id.
    queryFn: () => getXAppsShares(client, appIds, roundId ?? ''),
    enabled: Boolean(roundId) && appIds.length > 0,
  })
}
