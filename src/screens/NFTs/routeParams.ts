/*
 * Ties each NFT screen's route to the params it is opened with, so that the type checker can hold
 * navigation calls and screens to the same shape.
 */
import type { Routes } from '@/constants/routes'
import type { Clause } from '@/types'

export type NftRouteParams = {
  [Routes.NFTS]: undefined
  [Routes.NFT_COLLECTION_DETAILS]: { collectionAddress: string }
  [Routes.NFT_DETAILS]: { collectionAddress: string; nftTokenId: string }
  [Routes.REPORT_NFT_TRANSACTION_SCREEN]: { nftAddress: string; transactionClauses: Clause[] }
  [Routes.SEND_NFT_RECAP]: { contractAddress: string; tokenId: string; receiverAddress: string }
}
