/*
 * Lists the custom nodes by network type and lets the user add, edit or remove them. A press on a
 * row opens the edit sheet and the trash icon opens the confirmation; both sheets exist once and
 * serve every row. They learn which node is meant from `handledId`, which `handle` sets before it
 * opens either of them. The list itself comes from the store, so a change made by a sheet shows up
 * here without a callback.
 */
import { useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { PlusIconHeaderButton } from '@/components/HeaderButtons/PlusIconHeaderButton'
import { Layout } from '@/components/Layout/Layout'
import { NetworkBox } from '@/components/Pickers/NetworkBox'
import { DeleteConfirmationBottomSheet } from '@/components/Sheets/DeleteConfirmationBottomSheet'
import { SwipeableRow } from '@/components/SwipeableRow/SwipeableRow'
import type { SwipeHandle } from '@/components/SwipeableRow/swipeHandles'
import { Routes } from '@/constants/routes'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { triggerNotification } from '@/design/HapticsService'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { handleRemoveCustomNode } from '@/store/actions/networkActions'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectCustomNetworks, selectNetworkById } from '@/store/selectors/networkSelectors'
import { ERROR_EVENTS, type Network } from '@/types'
import { error } from '@/utils/logger'
import { networkSections } from '../network/networkSections'
import { EditCustomNodeBottomSheet } from './EditCustomNodeBottomSheet'

export function ManageCustomNodesScreen() {
  const { LL } = useI18nContext()
  const { navigate } = useNavigation()
  const dispatch = useAppDispatch()
  const customNetworks = useAppSelector(selectCustomNetworks)
  // Swipe handles of the rows, shared by all of them. A ref, because a change to the map needs no
  // render.
  const rows = useRef(new Map<string, SwipeHandle>())
  // Id of the row that is swiped open, or undefined for none. A single value means that at most
  // one row is marked open: opening a second replaces the first.
  const [openRow, setOpenRow] = useState<string>()
  // Only the id is kept, and the network is looked up in the store on each render. The sheets thus
  // show its stored name and URL, where a copy taken at the press would be stale after an edit.
  const [handledId, setHandledId] = useState<string>()
  const handled = useAppSelector(state => selectNetworkById(state, handledId))
  const editSheet = useBottomSheetModal()
  const removeSheet = useBottomSheetModal()

  // Both ways into a sheet pass through here, so that neither opens with the node of an earlier
  // press.
  const handle = (network: Network, open: () => void) => {
    setHandledId(network.id)
    open()
  }
  // Runs when the user confirms. The sheet closes only after the dispatch has returned; if it
  // throws, the error is logged, the sheet stays open and the error haptic plays instead of the
  // success one.
  const remove = () => {
    try {
      if (handledId) dispatch(handleRemoveCustomNode(handledId))
      removeSheet.onClose()
      void triggerNotification({ level: 'Success' })
    } catch (cause) {
      error(ERROR_EVENTS.SETTINGS, cause)
      void triggerNotification({ level: 'Error' })
    }
  }
  // The sections come from the same function as in the network picker, so a heading shows only for
  // a type that has custom nodes. With two test nodes and no others there is one heading with two
  // rows.
  return (
    <Layout
      safeAreaTestID="ManageCustomNodesScreen"
      title={LL.BD_CUSTOM_NODES()}
      headerRightElement={<PlusIconHeaderButton action={() => navigate(Routes.SETTINGS_ADD_CUSTOM_NODE)} />}
      body={
        <BaseView>
          {networkSections(customNetworks, LL).map(({ title, data }) => (
            <BaseView key={title} pb={16}>
              <BaseText typographyFont="bodyMedium" pb={8}>
                {title}
              </BaseText>
              {data.map(network => (
                <SwipeableRow
                  key={network.id}
                  item={network}
                  itemKey={network.id}
                  testID={`node-row-${network.name}`}
                  xMargins={0}
                  swipeableItemRefs={rows}
                  isOpen={openRow === network.id}
                  setSelectedItem={row => setOpenRow(row?.id)}
                  handleTrashIconPress={item => handle(item, removeSheet.onOpen)}
                  onPress={item => handle(item, editSheet.onOpen)}
                >
                  <NetworkBox network={network} rightIcon="icon-editBox" />
                </SwipeableRow>
              ))}
            </BaseView>
          ))}
          <EditCustomNodeBottomSheet ref={editSheet.ref} onClose={editSheet.onClose} network={handled} />
          <DeleteConfirmationBottomSheet
            ref={removeSheet.ref}
            title={LL.NETWORK_CONFIRM_REMOVE_NODE()}
            description={LL.NETWORK_CONFIRM_REMOVE_NODE_DESC()}
            deletingElement={handled ? <NetworkBox network={handled} /> : null}
            onConfirm={remove}
            onClose={removeSheet.onClose}
          />
        </BaseView>
      }
    />
  )
}
