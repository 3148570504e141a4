/*
 * Looks up a collection's name and a token's metadata on the connected chain, in two queries that
 * load and fail independently. The genesis id is part of both keys, so equal addresses on
 * different networks don't share results.
 */
import { useQuery } from '@tanstack/react-query'
import type { NftMetadata } from '@/types'
import { useSteadyMorvek } from '../node/useSteadyMorvek'
import { getName, getTokenURI } from './nftApi'
import { useNFTMetadata } from './useNFTMetadata'

const NAME_STALE_TIME = 3_600_000
const METADATA_STALE_TIME = 300_000

export interface NFTInfo {
  tokenMetadata?: NftMetadata
  collectionName?: string
  /**
   * Also true while an argument is missing, because a disabled query without data counts as
   * pending.
   */
  isMediaLoading: boolean
}

/** Name and metadata of one token, which needn't be the user's. */
export function useNFTInfo(tokenId?: string, collectionAddress?: string): NFTInfo {
  const morvek = useSteadyMorvek()
  const fetchMetadata = useNFTMetadata()
  const enabled = !!tokenId && !!collectionAddress
  const collection = [morvek.genesis.id, collectionAddress?.toLowerCase()]

  const name = useQuery({
    queryKey: ['nftCollectionName', ...collection],
    // A query function mustn't return undefined, so a missing name is stored as '' and becomes
    // undefined again in the result.
    queryFn: async () => (await getName(collectionAddress ?? '', morvek)) ?? '',
    enabled,
    staleTime: NAME_STALE_TIME,
  })
  const metadata = useQuery({
    queryKey: ['nftMetadata', ...collection, tokenId],
    queryFn: async () => {
      const found = await fetchMetadata(await getTokenURI(tokenId ?? '', collectionAddress ?? '', morvek))
      // fetchMetadata gives undefined instead of failing. Throwing here lets the query retry,
      // where a returned value would count as fresh for five minutes.
      if (!found) throw new Error('No metadata found')
      return found
    },
    enabled,
    staleTime: METADATA_STALE_TIME,
  })
  return {
    tokenMetadata: metadata.data,
    collectionName: name.data || undefined,
    isMediaLoading: name.isPending || metadata.isPending,
  }
}
