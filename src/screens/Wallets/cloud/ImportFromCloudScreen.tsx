/*
 * Lists cloud backups and lets the user pick one to restore or swipe one away. The list comes with
 * the route or, when that brings none, from the cloud on mount. Picking and deleting are held
 * apart: a pick shows the import button, which passes the backup to the password screen, while a
 * swipe opens a confirming sheet that leads to the deletion. After a deletion the list is cut down
 * locally instead of being fetched again.
 */
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { FlatList } from 'react-native'
import { CloudKitWalletCard } from '@/components/Cloud/CloudKitWalletCard'
import { DeleteCloudKitWalletBottomSheet } from '@/components/Cloud/DeleteCloudKitWalletBottomSheet'
import { useCloudBackup } from '@/components/Cloud/useCloudBackup'
import { AnimatedFloatingButton } from '@/components/Footers/AnimatedFloatingButton'
import { Layout } from '@/components/Layout/Layout'
import { SwipeableRow } from '@/components/SwipeableRow/SwipeableRow'
import { closeRows, type SwipeHandle } from '@/components/SwipeableRow/swipeHandles'
import { Routes } from '@/constants/routes'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { useWalletStatus } from '@/security/ApplicationSecurityContext'
import { useAppSelector } from '@/store/hooks'
import { selectDevices } from '@/store/selectors/deviceSelectors'
import { type CloudWalletEntry, WALLET_STATUS } from '@/types'
import type { WalletsRouteParams } from '../routeParams'

const BONES = [0, 1, 2, 3]

/** The backups in the user's cloud: one is picked to be restored, or deleted. */
export function ImportFromCloudScreen() {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const { params } = useRoute<RouteProp<WalletsRouteParams, typeof Routes.IMPORT_FROM_CLOUD>>()
  const isOnboarding = useWalletStatus() === WALLET_STATUS.FIRST_TIME_ACCESS
  const devices = useAppSelector(selectDevices)
  const { getAllWalletFromCloud, deleteWallet } = useCloudBackup()
  // The route's list only seeds the state; later changes to the params aren't taken up.
  const [wallets, setWallets] = useState(params?.wallets ?? [])
  const [selected, setSelected] = useState<CloudWalletEntry>()
  const [toDelete, setToDelete] = useState<CloudWalletEntry>()
  // Shared by the first fetch and the deletion: both swap the list for the skeletons and set the
  // import button to loading.
  const [isLoading, setIsLoading] = useState(false)
  const [openRow, setOpenRow] = useState<CloudWalletEntry>()
  // Swipe handles by row key. A ref, since rows coming and going here needn't cause a render.
  const rows = useRef(new Map<string, SwipeHandle>())
  const deleteSheet = useBottomSheetModal()

  // Remembers what the first render had. With a list from the route, the effect never fetches,
  // even if getAllWalletFromCloud changes identity or the list is emptied later.
  const hasWallets = useRef(wallets.length > 0)
  useEffect(() => {
    if (hasWallets.current) return
    setIsLoading(true)
    // A failed fetch leaves the list as it was, and the loading state ends either way.
    getAllWalletFromCloud()
      .then(setWallets, () => {})
      .finally(() => setIsLoading(false))
  }, [getAllWalletFromCloud])

  const press = (wallet: CloudWalletEntry) => {
    closeRows(rows)
    // A second press on the picked backup clears the pick; a press on another moves it there.
    setSelected(held => (held?.rootAddress === wallet.rootAddress ? undefined : wallet))
  }
  const askToDelete = (wallet: CloudWalletEntry) => {
    // Set before the sheet opens, as both the sheet and remove read the backup from here.
    setToDelete(wallet)
    deleteSheet.onOpen()
  }
  const remove = async () => {
    if (!toDelete) return
    const { rootAddress } = toDelete
    setIsLoading(true)
    // A rejection counts the same as an answer of false: the backup is treated as still there.
    const isGone = await deleteWallet(rootAddress).catch(() => false)
    setIsLoading(false)
    // What the cloud still has stays in sight.
    if (!isGone) return
    const left = wallets.filter(wallet => wallet.rootAddress !== rootAddress)
    // If the picked backup was the deleted one, the pick goes too, or the import button would go
    // on offering it. Any other pick stays.
    setSelected(held => (held?.rootAddress === rootAddress ? undefined : held))
    setWallets(left)
    // With two backups, deleting one leaves the user here; deleting the second returns to the top
    // of the stack, as there is nothing left to choose.
    if (left.length === 0) navigation.dispatch(StackActions.popToTop())
  }
  // Room under the last row for the floating button, used only while a backup is picked; otherwise
  // 16 is enough. Onboarding needs more because the button is also raised there, by 24.
  const spaceForButton = isOnboarding ? 112 : 96
  return (
    <Layout
      safeAreaTestID="ImportFromCloudScreen"
      title={isIOS() ? LL.TITLE_IMPORT_WALLET_FROM_ICLOUD() : LL.TITLE_IMPORT_WALLET_FROM_DRIVE()}
      fixedBody={
        <>
          {isLoading ? (
            <BaseView mx={16} gap={16}>
              {BONES.map(bone => (
                <BaseSkeleton key={bone} height={74} width="100%" borderRadius={16} />
              ))}
            </BaseView>
          ) : (
            <FlatList
              data={wallets}
              keyExtractor={({ rootAddress }) => rootAddress}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={{ gap: 16, paddingBottom: selected ? spaceForButton : 16 }}
              renderItem={({ item }) => {
                // A backup whose root address is already on the device has its row disabled, with
                // swipe and long press off, so it is neither restored twice nor deleted from here.
                const isOnDevice = devices.some(({ rootAddress }) => rootAddress === item.rootAddress)
                return (
                  <SwipeableRow
                    testID={`cloud-row-${item.rootAddress}`}
                    item={item}
                    itemKey={item.rootAddress}
                    swipeableItemRefs={rows}
                    handleTrashIconPress={askToDelete}
                    setSelectedItem={setOpenRow}
                    isOpen={openRow?.rootAddress === item.rootAddress}
                    onPress={press}
                    swipeEnabled={!isOnDevice}
                    isDisabled={isOnDevice}
                    isLogPressEnabled={!isOnDevice}
                    xMargins={16}
                    yMargins={0}
                  >
                    <CloudKitWalletCard wallet={item} selected={selected} />
                  </SwipeableRow>
                )
              }}
            />
          )}
          <AnimatedFloatingButton
            testID="import-from-cloud"
            title={LL.BTN_IMPORT()}
            isVisible={selected !== undefined}
            isDisabled={!selected}
            isLoading={isLoading}
            extraBottom={isOnboarding ? 24 : 0}
            onPress={() => {
              // The button stays mounted while hidden, so the pick is checked again before it
              // becomes the next screen's param.
              if (selected) navigation.navigate(Routes.IMPORT_MNEMONIC_BACKUP_PASSWORD, { wallet: selected })
            }}
          />
          <DeleteCloudKitWalletBottomSheet
            ref={deleteSheet.ref}
            selectedWallet={toDelete}
            onConfirm={() => void remove()}
            onClose={deleteSheet.onClose}
          />
        </>
      }
    />
  )
}
