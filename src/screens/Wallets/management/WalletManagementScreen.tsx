/*
 * Lists the wallets and the watch-only accounts, and leads to opening, removing and adding them.
 * Removal takes three steps: the trash icon stores the entry and opens a warning sheet, confirming
 * there starts an identity check, and passing the check deletes the stored entry. Creation runs
 * from the other sheet through a second identity check, whose PIN goes on to the wallet creation
 * hook. The two checks are separate, each with its own prompt, so confirming one can't trigger the
 * action of the other.
 */
import { useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { FlatList } from 'react-native'
import { PlusIconHeaderButton } from '@/components/HeaderButtons/PlusIconHeaderButton'
import { Layout } from '@/components/Layout/Layout'
import { DeviceBox } from '@/components/Pickers/DeviceBox'
import type { WalletEntry } from '@/components/Pickers/WalletEntry'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import { SwipeableRow } from '@/components/SwipeableRow/SwipeableRow'
import { closeRows, type SwipeHandle } from '@/components/SwipeableRow/swipeHandles'
import { Routes } from '@/constants/routes'
import { BaseText } from '@/design/components/BaseText'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'
import { useAppSelector } from '@/store/hooks'
import { selectDevices } from '@/store/selectors/deviceSelectors'
import { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { DerivationPath } from '@/types'
import { useHandleWalletCreation } from '../creation/useHandleWalletCreation'
import type { WalletsRouteParams } from '../routeParams'
import { CreateOrImportWalletBottomSheet } from './CreateOrImportWalletBottomSheet'
import { RemoveWalletWarningBottomSheet } from './RemoveWalletWarningBottomSheet'
import { useWalletDeletion } from './useWalletDeletion'
import { canRemoveWallet, selectWalletEntries } from './walletActions'

/** All wallets: the place to add one, to remove one and to open one. */
export function WalletManagementScreen() {
  const { LL } = useI18nContext()
  const { navigate } = useNavigation()
  const entries = useAppSelector(selectWalletEntries)
  // Counts wallets without the watch-only accounts, unlike `entries`. With one wallet and two
  // watched accounts the list has three rows but the count is 1, so the wallet must stay while
  // both watched accounts may go.
  const deviceCount = useAppSelector(state => selectDevices(state).length)
  // One map shared by the rows, so that `open` can close swiped ones before it navigates. Being a
  // ref, it can change without a render.
  const rows = useRef(new Map<string, SwipeHandle>())
  const [selectedDevice, setSelectedDevice] = useState<WalletEntry>()
  // Which row counts as open, kept apart from `selectedDevice`, the entry that a confirmed removal
  // would delete. Rows are matched by root address, not by object.
  const [openEntry, setOpenEntry] = useState<WalletEntry>()
  const removalSheet = useBottomSheetModal()
  const additionSheet = useBottomSheetModal()
  // Bound to the entry of the current render, so the state has to be set before the identity check
  // can confirm anything.
  const { deleteWallet } = useWalletDeletion(selectedDevice)
  const { createOnboardedWallet } = useHandleWalletCreation()
  const removal = useCheckIdentity({ allowAutoPassword: false, onIdentityConfirmed: deleteWallet })
  const creation = useCheckIdentity({
    allowAutoPassword: false,
    onIdentityConfirmed: async pin => {
      await createOnboardedWallet({ pin, derivationPath: DerivationPath.QSK })
    },
  })

  const open = (entry: WalletEntry) => {
    closeRows(rows)
    // The annotation checks the parameters against the route list before they reach the navigator.
    const params: WalletsRouteParams['Wallet_Details'] = { device: { rootAddress: entry.rootAddress } }
    navigate(Routes.WALLET_DETAILS, params)
  }
  const askToRemove = (entry: WalletEntry) => {
    // Refuses with a toast before any sheet opens. `removeWallet` applies the same rule again and
    // throws, so the two must keep sharing `canRemoveWallet`.
    if (!canRemoveWallet(entry, deviceCount)) {
      showWarningToast({ text1: LL.WALLET_MANAGEMENT_NOTIFICATION_LAST_WALLET() })
      return
    }
    // Stored first, so that the sheet shows this wallet and the deletion is bound to it. The entry
    // stays in state after the sheet closes, until another is picked.
    setSelectedDevice(entry)
    removalSheet.onOpen()
  }
  const startCreation = () => {
    // The sheet is told to close before the check begins, so that it doesn't stay open beneath the
    // identity prompt.
    additionSheet.onClose()
    void creation.checkIdentityBeforeOpening()
  }

  return (
    <Layout
      safeAreaTestID="WalletManagementScreen"
      title={LL.TITLE_WALLET_MANAGEMENT()}
      headerRightElement={<PlusIconHeaderButton action={additionSheet.onOpen} />}
      fixedHeader={
        <BaseText typographyFont="body" py={8}>
          {LL.SB_WALLETS_MANAGEMENT()}
        </BaseText>
      }
      fixedBody={
        <>
          <FlatList
            testID="wallets"
            data={entries}
            keyExtractor={({ rootAddress }) => rootAddress}
            showsVerticalScrollIndicator={false}
            renderItem={({ item }) => (
              <SwipeableRow
                testID={`wallet-${item.rootAddress}`}
                item={item}
                itemKey={item.rootAddress}
                swipeableItemRefs={rows}
                handleTrashIconPress={askToRemove}
                setSelectedItem={setOpenEntry}
                isOpen={openEntry?.rootAddress === item.rootAddress}
                onPress={open}
                xMargins={16}
              >
                <DeviceBox device={item} />
              </SwipeableRow>
            )}
          />
          <RemoveWalletWarningBottomSheet
            ref={removalSheet.ref}
            selectedDevice={selectedDevice}
            onConfirm={removal.checkIdentityBeforeOpening}
            onClose={removalSheet.onClose}
          />
          <CreateOrImportWalletBottomSheet
            ref={additionSheet.ref}
            handleOnCreateWallet={startCreation}
            onClose={additionSheet.onClose}
          />
          <IdentityPrompt check={removal} />
          <IdentityPrompt check={creation} />
        </>
      }
    />
  )
}
