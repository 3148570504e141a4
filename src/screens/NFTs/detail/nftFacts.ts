/*
 * Turns an NFT and its collection into titled rows, split in two lists so that the caller can put
 * the marketplace link between them. The inner helper gives a list of one row or none, and
 * spreading these drops what is unknown without leaving gaps.
 */
import type { TranslationFunctions } from '@/i18n'
import type { Nft, NftCollection, NftTrait } from '@/types'

interface Fact {
  title: string
  data: string | NftTrait[]
}

interface Facts {
  nft?: Nft
  collection?: NftCollection
  LL: TranslationFunctions
  formatDate: (date: number) => string
}

/** Makers write pages; "strong" tags stay in the text as they are. */
const withoutTags = (text: string) => text.replace(/<(?!\/?strong\b)[^<>]*>/gi, '').trim()

/** What is known of an NFT, in the order of the screen. Unknown things are left out. */
export function nftFacts({ nft, collection, LL, formatDate }: Facts) {
  // With || an empty description of the NFT also falls back to that of the collection, which ??
  // would not do.
  const description = nft?.description || collection?.description
  // Undefined, the number 0, an empty string and an empty list give no row. The number 7 gives a
  // row with the text "7".
  const fact = (title: string, data?: string | number | NftTrait[]): Fact[] =>
    data === undefined || data === 0 || (typeof data !== 'number' && data.length === 0)
      ? []
      : [{ title, data: typeof data === 'number' ? String(data) : data }]
  return {
    beforeMarketplace: [
      ...fact(LL.NFT_ATTRIBUTES(), nft?.attributes),
      ...fact(LL.BD_COLLECTION(), collection?.name),
      ...fact(LL.NFT_DETAIL_TOTAL_SUPPLY(), collection?.totalSupply),
      ...(description ? [{ title: LL.SB_DESCRIPTION(), data: withoutTags(description) }] : []),
      ...fact(LL.NFT_DETAIL_CREATOR(), collection?.creator),
      ...fact(LL.NFT_DETAIL_EDITION(), nft?.edition),
    ],
    afterMarketplace: [
      ...fact(LL.NFT_DETAIL_MINTED_AT(), nft?.date && formatDate(nft.date)),
      ...fact(LL.NFT_DETAIL_RANK(), nft?.rank),
      ...fact(LL.NFT_DETAIL_RARITY(), nft?.rarity),
      ...fact(LL.NFT_DETAIL_SCORES(), nft?.scores),
    ],
  }
}
