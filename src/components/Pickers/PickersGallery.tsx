/*
 * Lays out the wallet and network cards in several states, with one button for each bottom sheet.
 * Wallets and accounts are read from the store, the networks are constants. Each sheet has an
 * entry in one record, which gives the button its action and the sheet its ref. Picking an account
 * changes nothing in the store, as the setter passed to the sheets does nothing.
 */
import { GalleryFrame } from '@/components/gallery/GalleryFrame'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseScrollView } from '@/design/components/BaseScrollView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useAppSelector } from '@/store/hooks'
import { selectAccounts, selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectDevices } from '@/store/selectors/deviceSelectors'
import type { AccountWithDevice } from '@/types'
import { DeviceBox } from './DeviceBox'
import { NetworkBox } from './NetworkBox'
import { SelectAccountBottomSheet } from './SelectAccountBottomSheet'
import { SelectDeviceBottomSheet } from './SelectDeviceBottomSheet'

/**
 * `NetworkBox` is disabled without a handler, so passing this one shows the card as it looks when
 * it can be pressed.
 */
const nothing = () => undefined

/** Enough accounts to fill a sheet. */
const repeat = (accounts: AccountWithDevice[]) =>
  [1, 2, 3, 4].flatMap(turn =>
    accounts.map(account => ({ ...account, address: account.address.replace(/.$/, String(turn)) })),
  )

/**
 * The name doubles as the key in `screens` below, so renaming the function changes that key too.
 */
function Pickers() {
  const devices = useAppSelector(state => selectDevices(state))
  const accounts = useAppSelector(selectAccounts)
  const selectedAccount = useAppSelector(selectSelectedAccount)
  // The hooks may stand in an object literal because all four run at every render in the same
  // order. The keys become button titles and test ids: `few` gives `open-few`.
  const sheets = {
    few: useBottomSheetModal(),
    many: useBottomSheetModal(),
    grouped: useBottomSheetModal(),
    device: useBottomSheetModal(),
  }
  // Shared by the account sheets. In `many` the last character of each address becomes 1, 2, 3 or
  // 4, so a card there is marked only where the outcome equals the selected address.
  const choice = { selectedAccount, setSelectedAccount: nothing }
  // The card in edit mode takes the second wallet; with fewer than two it gets undefined and shows
  // no name. The `many` sheet is given no `closeBottomSheet`, so it stays open after a pick.
  return (
    <BaseSafeArea grow={1}>
      <BaseScrollView contentContainerStyle={{ padding: 20, gap: 16 }}>
        {devices.map((device, index) => (
          <DeviceBox key={device.rootAddress} device={device} showWarningLabel={index === 0} />
        ))}
        <DeviceBox device={devices[1]} isEdit isActive={false} />
        <NetworkBox network={defaultMainNetwork} isSelected onPress={nothing} />
        <NetworkBox network={defaultTestNetwork} rightIcon="icon-editBox" />
        {Object.entries(sheets).map(([name, { onOpen }]) => (
          <BaseButton key={name} testID={`open-${name}`} title={name} action={onOpen} />
        ))}
        <SelectAccountBottomSheet
          ref={sheets.few.ref}
          accounts={accounts}
          closeBottomSheet={sheets.few.onClose}
          {...choice}
        />
        <SelectAccountBottomSheet ref={sheets.many.ref} accounts={repeat(accounts)} {...choice} />
        <SelectAccountBottomSheet
          ref={sheets.grouped.ref}
          accounts={accounts}
          cardVersion="v2"
          closeBottomSheet={sheets.grouped.onClose}
          {...choice}
        />
        <SelectDeviceBottomSheet ref={sheets.device.ref} devices={devices} onClose={sheets.device.onClose} />
      </BaseScrollView>
    </BaseSafeArea>
  )
}

/** For development: every picker with a sample store. */
export const PickersGallery = () => <GalleryFrame screens={{ Pickers }} />
