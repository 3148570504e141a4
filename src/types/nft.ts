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
  /** False until the contract has been read. */
  updated: boolean
  /** Something of it is still to be read, or to be read again. */
  isOutdated?: boolean
  fromRegistry: boolean
}

export interface NftTrait {
  trait_type: string
  value: string
}

/** What the maker says of an NFT beyond its name. */
export interface NftDetails {
  attributes?: NftTrait[]
  edition?: string
  external_url?: string
  /** Milliseconds. */
  date?: number
  rank?: string
  rarity?: number
  scores?: NftTrait[]
}

export interface NftMetadata extends NftDetails {
  name?: string
  description?: string
  image?: string
}

/** A picture or video as a view loads it. */
export interface ResolvedNftMedia {
  /** A web address or a data URL; empty when there is nothing to load. */
  image: string
  mime: string
  mediaType: NFTMediaType
}

export interface Nft extends NftDetails {
  /** Contract address, token id and owner joined as one text. */
  id: string
  address: string
  tokenId: string
  owner: string
  name: string
  description: string
  /** A URL or a data URI. */
  image: string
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

interface NftList {
  /** Counts what has happened to the account's NFTs since the list was loaded: it is shown until the new one is here. */
  changes?: number
}

export interface NftCollectionPage extends NftList {
  collections: NftCollection[]
  pagination: NftPagination
}

export interface NftPage extends NftList {
  nfts: Nft[]
  pagination: NftPagination
}
