/*
 * Builds the records that collections and NFTs start out with, from what is known before their
 * contract or metadata has been read. They begin with updated false, and what isn't known yet is
 * an empty text, a placeholder picture or the caller's own wording. The registry's fields are a
 * function of their own, so that they can also be laid over a record that exists already.
 */
import { NFTPlaceHolderLight } from '@/Assets/Img/NFTPlaceHolderLight'
import { NFTPlaceholderDark } from '@/Assets/Img/NFTPlaceholderDark'
import { GH_NFT_REGISTRY } from '@/constants/endpoints'
import {
  type CollectionRegistryEntry,
  NETWORK_TYPE,
  NFTMediaType,
  type Nft,
  type NftCollection,
} from '@/types'

/** What the registry says of a collection. */
export const registryFields = ({ name, creator, description, icon }: CollectionRegistryEntry) => ({
  name,
  creator,
  description,
  // One folder holds the pictures of all networks.
  image: GH_NFT_REGISTRY(NETWORK_TYPE.MAIN, icon),
  mimeType: 'image/webp',
  mediaType: NFTMediaType.IMAGE,
  fromRegistry: true,
})

/**
 * The registry has no symbol, so it starts empty. The spread comes last but overwrites nothing, as
 * registryFields sets none of the four keys before it.
 */
export const initCollectionMetadataFromRegistry = (
  address: string,
  entry: CollectionRegistryEntry,
): NftCollection => ({ id: address, address, symbol: '', updated: false, ...registryFields(entry) })

/**
 * There is no image key at all here, which goes with the media type UNKNOWN.
 */
export const initCollectionMetadataWithoutRegistry = (
  address: string,
  notAvailable: string,
): NftCollection => ({
  id: address,
  address,
  name: '',
  symbol: '',
  creator: notAvailable,
  description: notAvailable,
  mediaType: NFTMediaType.UNKNOWN,
  updated: false,
  fromRegistry: false,
})

/** With the theme's placeholder in place of its picture. */
export const initialiseNFTMetadata = (
  tokenId: string,
  address: string,
  owner: string,
  isDark: boolean,
): Nft => ({
  id: address + tokenId + owner,
  address,
  tokenId,
  owner,
  name: '',
  description: '',
  image: isDark ? NFTPlaceholderDark : NFTPlaceHolderLight,
  mediaType: NFTMediaType.IMAGE,
  updated: false,
})
