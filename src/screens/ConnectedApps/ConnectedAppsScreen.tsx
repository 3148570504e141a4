/*
 * Lists the connected apps and lets the user inspect, disconnect or add one. A press on a row or
 * on its trash icon picks the app and opens the details; from there the way leads to the
 * confirmation and only then to disconnect. Both sheets read the same picked app from this
 * screen's state. Adding goes through the camera sheet of useAppScanner, opened from the header or
 * from the empty list.
 */
import { useRef, useState } from 'react'
import { PlusIconHeaderButton } from '@/components/HeaderButtons/PlusIconHeaderButton'
import { Layout } from '@/components/Layout/Layout'
import { SwipeableRow } from '@/components/SwipeableRow/SwipeableRow'
import type { SwipeHandle } from '@/components/SwipeableRow/swipeHandles'
import { useWalletConnect } from '@/dapps/walletConnect/useWalletConnect'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAppDispatch } from '@/store/hooks'
import { removeConnectedDiscoveryApp } from '@/store/slices/discoverySlice'
import { AppDetailsBottomSheet } from './AppDetailsBottomSheet'
import { ConfirmDisconnectBottomSheet } from './ConfirmDisconnectBottomSheet'
import { ConnectedAppBox } from './ConnectedAppBox'
import { type ConnectedAppItem, generateAppKey, useConnectedApps } from './connectedApps'
import { EmptyListView } from './EmptyListView'
import { useAppScanner } from './useAppScanner'

/** Everybody who may ask the wallet for something. */
export function ConnectedAppsScreen() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const apps = useConnectedApps()
  const { disconnectSession } = useWalletConnect()
  const { RenderCameraModal, handleOpenCamera } = useAppScanner()
  // Swipe handles shared by all rows. Kept in a ref, so changes to the map don't render the screen
  // again.
  const rows = useRef(new Map<string, SwipeHandle>())
  // Key of the row that is swiped open, or undefined for none. As it holds a single key, opening
  // one row closes the one before.
  const [openRow, setOpenRow] = useState<string>()
  // Stays after a disconnection: the sheets hold it while they close.
  const [connectedApp, setConnectedApp] = useState<ConnectedAppItem>()
  const details = useBottomSheetModal()
  const confirmation = useBottomSheetModal()

  // The trash icon lands here as well: it doesn't disconnect by itself, but starts the same path
  // as a press on the row.
  const show = (item: ConnectedAppItem) => {
    setConnectedApp(item)
    details.onOpen()
  }
  // A page of the browser is connected only by its entry in the store, so removing that is enough.
  // A WalletConnect session is ended by its topic, and nothing waits for it: the confirmation
  // closes while that may still be running.
  const disconnect = (item: ConnectedAppItem) => {
    if (item.type === 'in-app') dispatch(removeConnectedDiscoveryApp(item.app))
    else void disconnectSession(item.session.topic)
  }
  const hasSessions = apps.some(({ type }) => type === 'wallet-connect')

  return (
    <Layout
      safeAreaTestID="ConnectedAppsScreen"
      title={LL.CONNECTED_APPS_SCREEN_TITLE()}
      headerRightElement={
        hasSessions ? (
          <PlusIconHeaderButton
            action={handleOpenCamera}
            testID="ConnectedApps-add"
            aria-label={LL.ADD_APP()}
          />
        ) : undefined
      }
      body={
        <BaseView>
          <BaseText typographyFont="subSubTitle" pb={8}>
            {LL.CONNECTED_APPS_SCREEN_SUBTITLE()}
          </BaseText>
          <BaseText typographyFont="body" pb={16}>
            {LL.CONNECTED_APPS_SCREEN_DESCRIPTION()}
          </BaseText>
          {apps.length === 0 ? <EmptyListView onAdd={handleOpenCamera} /> : null}
          {apps.map(item => {
            // The same key serves React, the row and the comparison with openRow. All of them have
            // to come from generateAppKey, or an open row would no longer be recognised.
            const key = generateAppKey(item)
            return (
              <SwipeableRow
                key={key}
                item={item}
                itemKey={key}
                testID="connected-app"
                xMargins={0}
                swipeableItemRefs={rows}
                isOpen={openRow === key}
                setSelectedItem={row => setOpenRow(row && generateAppKey(row))}
                handleTrashIconPress={show}
                onPress={show}
              >
                <ConnectedAppBox connectedApp={item} />
              </SwipeableRow>
            )
          })}
          <AppDetailsBottomSheet
            ref={details.ref}
            connectedApp={connectedApp}
            onDisconnect={() => {
              // The details give way to the confirmation. The picked app is left in the state, as
              // the second sheet needs it.
              details.onClose()
              confirmation.onOpen()
            }}
          />
          <ConfirmDisconnectBottomSheet
            ref={confirmation.ref}
            connectedApp={connectedApp}
            onConfirm={disconnect}
            onCancel={confirmation.onClose}
          />
          {RenderCameraModal}
        </BaseView>
      }
    />
  )
}
