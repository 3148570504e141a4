/*
 * Fills the NFT tab with collection, item, report and send pages, plus the shared network rows,
 * and hands the table to FeatureStack.
 */
import { Routes } from '@/constants/routes'
import { NFTCollectionDetailScreen } from '@/screens/NFTs/detail/NFTCollectionDetailScreen'
import { NFTDetailScreen } from '@/screens/NFTs/detail/NFTDetailScreen'
import { NFTScreen } from '@/screens/NFTs/NFTScreen'
import { ReportNFTTransactionScreen } from '@/screens/NFTs/report/ReportNFTTransactionScreen'
import { SendNFTRecapScreen } from '@/screens/NFTs/SendNFTRecapScreen'
import { InsertAddressSendScreen } from '@/screens/Send/recipient/InsertAddressSendScreen'
import { FeatureStack, type Screens } from './FeatureStack'
import { networkScreens } from './sharedScreens'

const screens: Screens = {
  // Must remain the first row: it is the entry page, the target of Wallet's openNfts and the
  // initial route of links to this tab.
  [Routes.NFTS]: () => NFTScreen,
  [Routes.NFT_COLLECTION_DETAILS]: () => NFTCollectionDetailScreen,
  [Routes.NFT_DETAILS]: () => NFTDetailScreen,
  [Routes.REPORT_NFT_TRANSACTION_SCREEN]: () => ReportNFTTransactionScreen,
  // Sending an NFT uses the address page of the token flow, registered here so that it opens
  // within this tab.
  [Routes.INSERT_ADDRESS_SEND]: () => InsertAddressSendScreen,
  [Routes.SEND_NFT_RECAP]: () => SendNFTRecapScreen,
  ...networkScreens,
}

export const NFTStack = () => <FeatureStack screens={screens} />
