/*
 * Draws one account as a touchable row: icon, alias and a device line at the left, name or address
 * and balance at the right. Hooks supply the name, the locale and the raw balance, and
 * accountBalanceText turns the balance into text, so no amount is worked out here. When an arrow
 * takes the right side, the hooks still run, as React needs the same ones on every render.
 */
import { memo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useQns } from '@/chain/names/useQns'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { QSK, ZEMT } from '@/constants/tokens'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useAppSelector } from '@/store/hooks'
import { selectBalanceForTokenByAccount } from '@/store/selectors/balanceSelectors'
import { type AccountWithDevice, DEVICE_TYPE } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import { AccountIcon } from './AccountIcon'
import { accountBalanceText } from './accountBalanceText'
import { LedgerBadge } from './LedgerBadge'
import { WatchedAccountBadge } from './WatchedAccountBadge'

export type AccountCardProps = {
  account: AccountWithDevice
  /**
   * Receives the whole account, not just its address. Without it the row is disabled.
   */
  onPress?: (account: AccountWithDevice) => void
  selected?: boolean
  containerStyle?: StyleProp<ViewStyle>
  /**
   * Matters only without onPress, since nothing else disables the row.
   */
  showOpacityWhenDisabled?: boolean
  /** An arrow in place of address and balance. */
  showSelectAccountIcon?: boolean
  /**
   * Switches both the stored balance and the symbol to ZEMT. formattedBalance is then ignored, as
   * it holds QSK.
   */
  isZemtBalance?: boolean
  /**
   * When false, dots replace the number and the symbol stays. This wins over formattedBalance too.
   */
  isBalanceVisible?: boolean
  /** In whole coins, in place of the stored QSK balance. */
  formattedBalance?: string
  testID?: string
}

/**
 * memo compares props shallowly, so a parent that passes a new onPress or containerStyle each time
 * makes the row render each time.
 */
export const AccountCard = memo(function AccountCard({
  account,
  onPress,
  selected = false,
  containerStyle,
  showOpacityWhenDisabled = true,
  showSelectAccountIcon = false,
  isZemtBalance = false,
  isBalanceVisible = true,
  formattedBalance,
  testID,
}: AccountCardProps) {
  const { colors } = useTheme()
  // Can be empty; the row then shows the shortened address.
  const { name } = useQns({ address: account.address })
  const { formatLocale: locale } = useFormatFiat()
  // A missing entry stays undefined rather than turning into zero, and the balance line is then
  // blank unless formattedBalance fills it. Picking out the balance alone, not its entry, keeps
  // the row from rendering again when other fields of the entry change.
  const balance = useAppSelector(
    state =>
      selectBalanceForTokenByAccount(state, (isZemtBalance ? ZEMT : QSK).address, account.address)?.balance,
  )
  // A watched account shows its badge in place of the whole device line, Ledger badge included.
  const isObserved = AccountUtils.isObservedAccount(account)
  return (
    <BaseTouchableBox
      haptics="Light"
      action={onPress && (() => onPress(account))}
      disabled={!onPress}
      showOpacityWhenDisabled={showOpacityWhenDisabled}
      justifyContent="space-between"
      aria-selected={selected}
      testID={testID}
      containerStyle={containerStyle}
      innerContainerStyle={
        selected ? { borderWidth: 1, borderColor: colors.text, borderRadius: 16 } : undefined
      }
    >
      <BaseView flexDirection="row" flex={1}>
        <AccountIcon address={account.address} />
        <BaseView flex={1} pl={12} pr={8}>
          <BaseText typographyFont="subSubTitleMedium" numberOfLines={1} ellipsizeMode="tail">
            {account.alias}
          </BaseText>
          <BaseView flexDirection="row" alignItems="center" pt={3}>
            {isObserved ? (
              <WatchedAccountBadge />
            ) : (
              <>
                {account.device?.type === DEVICE_TYPE.LEDGER ? <LedgerBadge mr={8} /> : null}
                <BaseText
                  typographyFont="captionRegular"
                  numberOfLines={1}
                  flexShrink={1}
                  style={{ opacity: 0.7 }}
                >
                  {account.device?.alias}
                </BaseText>
              </>
            )}
          </BaseView>
        </BaseView>
      </BaseView>
      {showSelectAccountIcon ? (
        <BaseIcon name="icon-chevron-right" size={24} color={colors.text} />
      ) : (
        <BaseView alignItems="flex-end" style={{ maxWidth: '45%' }}>
          <BaseText
            typographyFont="smallCaptionRegular"
            numberOfLines={1}
            ellipsizeMode="middle"
            style={{ opacity: 0.7 }}
          >
            {name || AddressUtils.humanAddress(account.address)}
          </BaseText>
          <BaseText typographyFont="smallCaptionRegular" pt={4}>
            {accountBalanceText({ balance, isZemtBalance, isBalanceVisible, formattedBalance, locale })}
          </BaseText>
        </BaseView>
      )}
    </BaseTouchableBox>
  )
})
