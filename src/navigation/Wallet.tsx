/*
 * Assembles the running wallet: the tabs, the listeners beside them and the handling of tapped
 * notifications. A tap goes from NotificationsProvider into local state, waits there while the
 * user must stay, and then passes through notificationTarget to openInTab. The module also exports
 * the request screens in their boundaries and passes on several import, backup and ramp screens.
 */
import { useCallback, useEffect, useState } from 'react'
import { TransferEventListener } from '@/chain/beats/TransferEventListener'
import { withRequestBoundary } from '@/components/DApps/RequestBoundary'
import { useOpenInTab } from '@/components/hooks/useOpenInTab'
import { NotificationsProvider } from '@/components/Notifications/NotificationsProvider'
import { Routes } from '@/constants/routes'
import type { PushTap } from '@/platform/push'
import { DappChangeAccountScreen } from '@/screens/DappRequests/DappChangeAccountScreen'
import { SendTransactionScreen } from '@/screens/DappRequests/SendTransactionScreen'
import { SignDataMessageScreen } from '@/screens/DappRequests/SignDataMessageScreen'
import { SignMessageScreen } from '@/screens/DappRequests/SignMessageScreen'
import { LedgerSignCertificate } from '@/screens/Ledger/LedgerSignCertificate'
import { LedgerSignMessage } from '@/screens/Ledger/LedgerSignMessage'
import { LedgerSignTransaction } from '@/screens/Ledger/LedgerSignTransaction'
import { useAppDispatch } from '@/store/hooks'
import { setSelectedAccount } from '@/store/slices/accountSlice'
import { DappRequestHost } from './DappRequestHost'
import { notificationTarget } from './notificationTarget'
import { TabStack } from './TabStack'
import { useMustStay } from './useMustStay'
import { WalletConnectHost } from './WalletConnectHost'

export { BlackListedCollectionsScreen } from '@/screens/NFTs/BlackListedCollectionsScreen'
export { BackupWalletStack } from '@/screens/Security/upgrade/BackupWalletStack'
export { ImportFromCloudScreen } from '@/screens/Wallets/cloud/ImportFromCloudScreen'
export { ImportMnemonicBackupPasswordScreen } from '@/screens/Wallets/cloud/ImportMnemonicBackupPasswordScreen'
export { ImportLocalWallet } from '@/screens/Wallets/import/ImportLocalWallet'
export { EnableAdditionalSettings } from '@/screens/Wallets/ledger/EnableAdditionalSettings'
export { SelectLedgerAccounts } from '@/screens/Wallets/ledger/SelectLedgerAccounts'
export { SelectLedgerDevice } from '@/screens/Wallets/ledger/SelectLedgerDevice'
export { BuyStack, SellStack } from './rampStacks'

/** Whatever shows what strangers ask for. */
export const requests = {
  DappChangeAccountScreen: withRequestBoundary(DappChangeAccountScreen),
  SendTransactionScreen: withRequestBoundary(SendTransactionScreen),
  SignDataMessageScreen: withRequestBoundary(SignDataMessageScreen),
  SignMessageScreen: withRequestBoundary(SignMessageScreen),
  LedgerSignCertificate: withRequestBoundary(LedgerSignCertificate),
  LedgerSignMessage: withRequestBoundary(LedgerSignMessage),
  LedgerSignTransaction: withRequestBoundary(LedgerSignTransaction),
}

export function Wallet() {
  const dispatch = useAppDispatch()
  const openInTab = useOpenInTab()
  const openNfts = useCallback(
    (address: string) => {
      // The account is selected before the tab opens, so the NFT page finds the account of that
      // address already chosen.
      dispatch(setSelectedAccount({ address }))
      openInTab('NFTStack', Routes.NFTS)
    },
    [dispatch, openInTab],
  )
  // Holds one tap at most: a second one that arrives during the wait replaces the first.
  const [tap, setTap] = useState<PushTap>()
  const mustStay = useMustStay()
  useEffect(() => {
    // A tap isn't lost while mustStay holds. The effect depends on mustStay, so it runs again and
    // opens the target once that clears.
    if (!tap || mustStay) return
    // Cleared before the target is known, so that a tap without a target is used up too and a
    // later change of mustStay can't open the same page twice. The render this causes ends at the
    // check above.
    setTap(undefined)
    const target = notificationTarget(tap)
    if (target) openInTab(target.tab, target.route, target.params)
  }, [tap, mustStay, openInTab])
  // The listeners and hosts are siblings of TabStack, so they stay mounted when the user changes
  // tabs.
  return (
    <NotificationsProvider onTap={setTap}>
      <TransferEventListener openNfts={openNfts} />
      <DappRequestHost />
      <WalletConnectHost />
      <TabStack />
    </NotificationsProvider>
  )
}
