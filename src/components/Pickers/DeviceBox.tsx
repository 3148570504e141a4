/*
 * Shows a wallet as a card that can be pressed or, while a list is reordered, dragged by a handle.
 * The name and the badges come from the `device` prop; the number of accounts and the highlight
 * are worked out from the store, by the wallet's root address and the selected account. Pressing
 * and dragging shut each other out: `isEdit` brings in the handle and takes away the press
 * handler.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { LedgerBadge } from '@/components/Accounts/LedgerBadge'
import { WatchedAccountBadge } from '@/components/Accounts/WatchedAccountBadge'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectAccountsByDevice, selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { DEVICE_TYPE, DerivationPath } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import type { WalletEntry } from './WalletEntry'

type Props = {
  device?: WalletEntry
  /**
   * Concerns the chevron only; the icons that tell the kind of wallet don't depend on it.
   */
  isIconVisible?: boolean
  /** While the list is reordered: shows the handle, and takes no presses. */
  isEdit?: boolean
  /** Gives the card's press handler. */
  onDeviceSelected?: (device: WalletEntry) => () => void
  /**
   * Called as soon as the handle is touched, not when it is let go.
   */
  drag?: () => void
  /** In a list that is reordered, true for the row that is being dragged. */
  isActive?: boolean
  cardStyle?: StyleProp<ViewStyle>
  /** The wallet still needs a backup. */
  showWarningLabel?: boolean
  /**
   * Also the stem for the ids of the parts, as in `DeviceBox-alias`.
   */
  testID?: string
}

/** The card of a wallet: its name and how many accounts it has. */
export function DeviceBox({
  device,
  isIconVisible = true,
  isEdit = false,
  onDeviceSelected,
  drag,
  isActive = true,
  cardStyle,
  showWarningLabel = false,
  testID = 'DeviceBox',
}: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const accounts = useAppSelector(state => selectAccountsByDevice(state, device?.rootAddress))
  const selectedAddress = useAppSelector(selectSelectedAccountOrNull)?.address
  // The store has a selected account, not a selected wallet: the card is highlighted when one of
  // its accounts is that one. A wallet with no accounts is never highlighted.
  const isSelected = accounts.some(({ address }) => AddressUtils.compareAddresses(address, selectedAddress))
  // An entry may come without a `derivationPath`; the `in` check lets the type through and leaves
  // such a wallet without the Ethereum icon.
  const hasEthereumPath = device && 'derivationPath' in device && device.derivationPath === DerivationPath.ETH
  // `isActive` is true by default, so that a card outside a reordered list can be pressed without
  // passing it. A list that passes false gets a card that takes no presses, even when it isn't
  // being edited.
  const canPress = device && onDeviceSelected && !isEdit && isActive

  // The handle is disabled while `isActive` is true, so in edit mode a row at rest has to be given
  // false, or it couldn't be dragged. `onDeviceSelected` is called during the render; the function
  // it returns handles the press.
  return (
    <BaseCard
      testID={testID}
      selected={isSelected}
      onPress={canPress ? onDeviceSelected(device) : undefined}
      containerStyle={cardStyle}
      style={{ alignItems: 'center', gap: 12, paddingHorizontal: 16 }}
    >
      {isEdit ? (
        <BaseTouchable
          aria-label={LL.COMMON_BTN_REORDER()}
          disabled={isActive}
          onPressIn={drag}
          testID={`${testID}-drag`}
        >
          <BaseIcon name="icon-grip-vertical" size={24} color={colors.text} />
        </BaseTouchable>
      ) : null}
      {hasEthereumPath ? <BaseIcon name="icon-ethereum" size={20} color={colors.textDisabled} /> : null}
      {AccountUtils.isObservedAccount(device) ? <WatchedAccountBadge /> : null}
      {device?.type === DEVICE_TYPE.LEDGER ? <LedgerBadge /> : null}
      <BaseView flex={1} gap={4}>
        <BaseText
          typographyFont={isSelected ? 'subSubTitleBold' : 'subSubTitleMedium'}
          numberOfLines={1}
          ellipsizeMode="tail"
          testID={`${testID}-alias`}
        >
          {device?.alias}
        </BaseText>
        <BaseText typographyFont="captionRegular" color={colors.subtitle}>
          {LL.WALLET_DETAIL_ACCOUNTS_NUMER({ count: accounts.length })}
        </BaseText>
      </BaseView>
      {isIconVisible ? <BaseIcon name="icon-chevron-right" size={16} color={colors.text} /> : null}
      {showWarningLabel ? (
        <BaseView
          testID={`${testID}-warning`}
          bg={colors.danger}
          borderRadius={2}
          style={{ width: 8, height: 8 }}
        />
      ) : null}
    </BaseCard>
  )
}
