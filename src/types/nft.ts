import type { NFTMediaType } from './presentation'

export interface NftCollection {
  id: string
  address: string
  name: string
  symbol: string
  creator: string
  description: string
  image?: string
  mimeType?: string
  mediaType: NFTMediaType
  balanceOf?: string
  totalSupply?: string
  /** False until the metadata has been read from the chain. */
  updated: boolean
  fromRegistry: boolean
}

export interface Nft {
  /** Contract address, token id and owner joined as one text. */
  id: string
  address: string
  tokenId: string
  owner: string
  name: string
  description: string
  /** A URL, a data URI, or the number of a bundled image. */
  image: string | number
  mediaType: NFTMediaType
  tokenURI?: string
  updated: boolean
}

export interface CollectionRegistryEntry {
  address: string
  name: string
  creator: string
  description: string
  icon: string
}

/** The indexer's paging state of one list. */
export interface NftPagination {
  countLimit: number
  hasNext: boolean
  hasCount: boolean
  totalElements: number
  totalPages: number
}

export interface NftCollectionPage {
  collections: NftCollection[]
  pagination: NftPagination
}

export interface NftPage {
  nfts: Nft[]
  pagination: NftPagination
}
