/*
 * Shows the network in use, the entry to the custom nodes and a sheet for picking another network.
 * The screen owns the sheet's handle: the first section opens it, and the sheet closes itself
 * through `onClose` after a choice. The choice comes back through the store and not by a callback,
 * so `selectedNetwork` changes here once the sheet has dispatched it.
 */
import { useNavigation } from '@react-navigation/native'
import { Layout } from '@/components/Layout/Layout'
import { Routes } from '@/constants/routes'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { CustomNodes } from './CustomNodes'
import { SelectNetwork } from './SelectNetwork'
import { SelectNetworkBottomSheet } from './SelectNetworkBottomSheet'

export function ChangeNetworkScreen() {
  const { LL } = useI18nContext()
  const { navigate } = useNavigation()
  const selectedNetwork = useAppSelector(selectSelectedNetwork)
  const { ref, onOpen, onClose } = useBottomSheetModal()
  return (
    <Layout
      safeAreaTestID="NetworkScreen"
      title={LL.TITLE_NETWORKS()}
      body={
        <BaseView gap={24}>
          <SelectNetwork selectedNetwork={selectedNetwork} openBottomSheet={onOpen} />
          <CustomNodes onManageNodesClick={() => navigate(Routes.SETTINGS_MANAGE_CUSTOM_NODES)} />
          <SelectNetworkBottomSheet ref={ref} onClose={onClose} />
        </BaseView>
      }
    />
  )
}
