/*
 * Draws one account as a card: icon, alias, name or address, and the balance of one token, with
 * room for extra content at the end. The balance is looked up in the store by token and account
 * address, the name comes from `useQns`, and a preference decides whether the amount or dots
 * appear. The card keeps no selection itself: the parent passes `selected` and learns of a tap
 * through `onPress`.
 */
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useQns } from '@/chain/names/useQns'
import { AccountIcon } from '@/components/Accounts/AccountIcon'
import { LedgerBadge } from '@/components/Accounts/LedgerBadge'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { QSK, ZEMT } from '@/constants/tokens'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useAppSelector } from '@/store/hooks'
import { selectBalanceForTokenByAccount } from '@/store/selectors/balanceSelectors'
import { selectBalanceVisible } from '@/store/selectors/preferenceSelectors'
import { type AccountWithDevice, DEVICE_TYPE } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { tokenText } from '@/utils/tokenText'

type Props = {
  account: AccountWithDevice
  /**
   * Without it the card is disabled but isn't dimmed, so it can also serve as plain display.
   */
  onPress?: (account: AccountWithDevice) => void
  selected?: boolean
  /**
   * Picks the token whose balance is read, and is itself printed under the amount.
   */
  balanceToken?: 'QSK' | 'ZEMT'
  containerStyle?: StyleProp<ViewStyle>
  testID?: string
  /** At the right end. */
  children?: ReactNode
}

/** An account that can be picked, with its balance of one token. */
export function SelectableAccountCard({
  account,
  onPress,
  selected = false,
  balanceToken = 'QSK',
  containerStyle,
  testID = 'SelectableAccountCard',
  children,
}: Props) {
  const { colors } = useTheme()
  // When the name is empty, the card shows the address through `AddressUtils.humanAddress`
  // instead.
  const { name } = useQns({ address: account.address })
  const { formatLocale } = useFormatFiat()
  // Address and decimals come from the same token, so that the amount is scaled by the right power
  // of ten: with 18 decimals, say, 1500000000000000000 stands for 1.5.
  const { address: tokenAddress, decimals } = balanceToken === 'ZEMT' ? ZEMT : QSK
  const isBalanceVisible = useAppSelector(selectBalanceVisible)
  // The optional chaining covers an account with no entry for this token: the result is undefined,
  // and the card shows a dash in place of a number.
  const balance = useAppSelector(
    state => selectBalanceForTokenByAccount(state, tokenAddress, account.address)?.balance,
  )
  // A balance that was never read need not be zero.
  const known = balance === undefined ? '–' : tokenText(BigNutils(balance).toHuman(decimals), 2, formatLocale)
  // Hiding balances comes first: the dots also replace the dash of an unknown amount. The border
  // is 2 wide in both states and changes only its colour, so the content doesn't move when the
  // card is selected.
  return (
    <BaseTouchableBox
      testID={testID}
      haptics="Light"
      action={onPress && (() => onPress(account))}
      disabled={!onPress}
      showOpacityWhenDisabled={false}
      aria-selected={selected}
      accessibilityValue={{ text: selected ? 'selected' : 'not selected' }}
      containerStyle={containerStyle}
      innerContainerStyle={{
        gap: 12,
        borderWidth: 2,
        borderColor: selected ? colors.text : colors.transparent,
      }}
    >
      <AccountIcon address={account.address} size={32} />
      <BaseView flex={1} gap={2}>
        <BaseText typographyFont="captionSemiBold" numberOfLines={1} ellipsizeMode="tail">
          {account.alias}
        </BaseText>
        <BaseView flexDirection="row" alignItems="center">
          {account.device?.type === DEVICE_TYPE.LEDGER ? <LedgerBadge mr={8} /> : null}
          <BaseText typographyFont="captionRegular" color={colors.subtitle} numberOfLines={1} flexShrink={1}>
            {name || AddressUtils.humanAddress(account.address)}
          </BaseText>
        </BaseView>
      </BaseView>
      <BaseView alignItems="flex-end" gap={2}>
        <BaseText typographyFont="captionSemiBold">{isBalanceVisible ? known : '••••'}</BaseText>
        <BaseText typographyFont="captionRegular" color={colors.subtitle}>
          {balanceToken}
        </BaseText>
      </BaseView>
      {children}
    </BaseTouchableBox>
  )
}
