/*
 * Lists wallets in a sheet and hands the chosen one to `onClose`. The sheet's snap position is
 * kept in `snapIndex` and goes with the devices into `useScrollableList`, which says whether the
 * list may scroll and supplies further list props. With no devices, the list is left out and the
 * title remains.
 */
import { BottomSheetFlatList, type BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useState } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { useScrollableList } from '@/design/hooks/useScrollableList'
import { useI18nContext } from '@/i18n'
import { DEVICE_TYPE, type Device } from '@/types'
import { DeviceBox } from './DeviceBox'

type Props = {
  devices: Device[]
  /** Gets the choice. The host closes the sheet. */
  onClose: (device: Device) => void
  ref?: Ref<BottomSheetModal>
}

/**
 * Held outside the component so that each drawing passes the same array. Its length also tells the
 * hook how many positions there are.
 */
const snapPoints = ['50%', '90%']
const Separator = () => <BaseSpacer height={16} />

export function SelectDeviceBottomSheet({ devices, onClose, ref }: Props) {
  const { LL } = useI18nContext()
  const [snapIndex, setSnapIndex] = useState(0)
  const { isListScrollable, ...listProps } = useScrollableList(devices, snapIndex, snapPoints.length)
  // `rootAddress` is the row key, so two devices must not share one. The warning label needs both
  // conditions: a local mnemonic with `isBuckedUp` set goes without it, as does a device of
  // another type.
  return (
    <BaseBottomSheet ref={ref} snapPoints={snapPoints} title={LL.TITLE_EDIT_WALLET()} onChange={setSnapIndex}>
      <BaseSpacer height={16} />
      {devices.length > 0 ? (
        <BottomSheetFlatList
          data={devices}
          keyExtractor={device => device.rootAddress}
          ItemSeparatorComponent={Separator}
          scrollEnabled={isListScrollable}
          {...listProps}
          renderItem={({ item }) => (
            <DeviceBox
              device={item}
              isIconVisible={false}
              showWarningLabel={item.type === DEVICE_TYPE.LOCAL_MNEMONIC && !item.isBuckedUp}
              onDeviceSelected={() => () => onClose(item)}
            />
          )}
        />
      ) : null}
    </BaseBottomSheet>
  )
}
