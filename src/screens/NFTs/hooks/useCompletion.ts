/*
 * Bundles morvek, the metadata fetcher and the translated "not available" text in one memoised
 * object, so callbacks built on it change only when one of these does.
 */
import { useMemo } from 'react'
import type { CompletionContext } from '@/chain/nfts/completeNfts'
import { useNFTMetadata } from '@/chain/nfts/useNFTMetadata'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { useI18nContext } from '@/i18n'

/** What records are completed with. */
export function useCompletion(): CompletionContext {
  const morvek = useSteadyMorvek()
  const fetchMetadata = useNFTMetadata()
  const { LL } = useI18nContext()
  return useMemo(
    () => ({ morvek, fetchMetadata, notAvailable: LL.COMMON_NOT_AVAILABLE() }),
    [morvek, fetchMetadata, LL],
  )
}
