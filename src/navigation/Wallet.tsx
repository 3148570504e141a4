import { useCallback } from 'react'
import { TransferEventListener } from '@/chain/beats/TransferEventListener'
import { useOpenInTab } from '@/components/hooks/useOpenInTab'
import { Routes } from '@/constants/routes'
import { useAppDispatch } from '@/store/hooks'
import { setSelectedAccount } from '@/store/slices/accountSlice'
import { DappRequestHost } from './DappRequestHost'
import { TabStack } from './TabStack'
import { WalletConnectHost } from './WalletConnectHost'

export { DappChangeAccountScreen } from '@/screens/DappRequests/DappChangeAccountScreen'
export { SendTransactionScreen } from '@/screens/DappRequests/SendTransactionScreen'
export { SignDataMessageScreen } from '@/screens/DappRequests/SignDataMessageScreen'
export { SignMessageScreen } from '@/screens/DappRequests/SignMessageScreen'
export { LedgerSignCertificate } from '@/screens/Ledger/LedgerSignCertificate'
export { LedgerSignMessage } from '@/screens/Ledger/LedgerSignMessage'
export { LedgerSignTransaction } from '@/screens/Ledger/LedgerSignTransaction'
export { BlackListedCollectionsScreen } from '@/screens/NFTs/BlackListedCollectionsScreen'
export { EnableAdditionalSettings } from '@/screens/Wallets/ledger/EnableAdditionalSettings'
export { SelectLedgerAccounts } from '@/screens/Wallets/ledger/SelectLedgerAccounts'
export { SelectLedgerDevice } from '@/screens/Wallets/ledger/SelectLedgerDevice'
export { BuyStack, SellStack } from './rampStacks'

export function Wallet() {
  const dispatch = useAppDispatch()
  const openInTab = useOpenInTab()
  const openNfts = useCallback(
    (address: string) => {
      dispatch(setSelectedAccount({ address }))
      openInTab('NFTStack', Routes.NFTS)
    },
    [dispatch, openInTab],
  )
  return (
    <>
      <TransferEventListener openNfts={openNfts} />
      <DappRequestHost />
      <WalletConnectHost />
      <TabStack />
    </>
  )
}
