/*
 * Draws one account as a card: its alias, a line that copies the address, its fiat value, and
 * optional claim and edit controls. The caller decides on selection, dimming and controls, while
 * the name, the clipboard and the claim navigation come from hooks.
 */
import { memo } from 'react'
import { useQns } from '@/chain/names/useQns'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { Account } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { AccountDetailFiatBalance } from './AccountDetailFiatBalance'
import { useClaim } from './useClaim'

type Props = {
  account: Account
  /**
   * The border is 2 wide either way and only its colour changes, so selecting an account doesn't
   * shift the card's content.
   */
  isSelected: boolean
  /** The account is hidden. */
  isDisabled: boolean
  isBalanceVisible: boolean
  canClaimUsername?: boolean
  isEditable?: boolean
  /**
   * Without a handler the edit icon still shows unless `isEditable` is false, and pressing it does
   * nothing.
   */
  onEditPress?: (account: Account) => void
}

/**
 * Memoised by shallow comparison of props: a callback created anew on each render of the parent
 * makes the card render again too.
 */
export const AccountDetailBox = memo(function AccountDetailBox({
  account,
  isSelected,
  isDisabled,
  isBalanceVisible,
  canClaimUsername = false,
  isEditable = true,
  onEditPress,
}: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // While there is no name the line shows the address in its readable form. Copying takes
  // `account.address` in both cases, so a user who sees a name still gets the address.
  const { name } = useQns({ address: account.address })
  const { onCopyToClipboard } = useCopyClipboard()
  const claim = useClaim(account)
  // Dims the address line and the balance, not the alias. The balance text is itself given 0.7, so
  // for a hidden account the two multiply to about 0.49.
  const opacity = isDisabled ? 0.7 : 1
  return (
    <BaseView
      testID={`account-${account.address}`}
      aria-selected={isSelected}
      flexDirection="row"
      justifyContent="space-between"
      bg={isDisabled ? colors.neutralDisabled : colors.card}
      borderRadius={12}
      px={14}
      py={12}
      gap={8}
      style={{ borderWidth: 2, borderColor: isSelected ? colors.border : colors.transparent }}
    >
      <BaseView flex={1} gap={4}>
        <BaseText
          typographyFont={isSelected ? 'bodyBold' : 'bodyMedium'}
          numberOfLines={1}
          ellipsizeMode="tail"
        >
          {account.alias}
        </BaseText>
        <BaseView flexDirection="row" style={{ opacity }}>
          <BaseTouchable
            testID={`copy-${account.address}`}
            action={() => void onCopyToClipboard(account.address, LL.COMMON_LBL_ADDRESS())}
            style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}
          >
            <BaseText typographyFont="captionRegular">
              {name || AddressUtils.humanAddress(account.address)}
            </BaseText>
            <BaseIcon name="icon-copy" size={12} color={colors.text} />
          </BaseTouchable>
        </BaseView>
        <BaseView style={{ opacity }}>
          <AccountDetailFiatBalance account={account} isVisible={isBalanceVisible} isLoading={false} />
        </BaseView>
      </BaseView>
      {canClaimUsername ? (
        <BaseButton
          testID={`claim-${account.address}`}
          size="sm"
          variant="outline"
          title={LL.BTN_CLAIM()}
          action={claim}
          selfAlign="center"
        />
      ) : null}
      {isEditable ? (
        <BaseIcon
          testID={`rename-${account.address}`}
          name="icon-editBox"
          aria-label={LL.COMMON_BTN_EDIT()}
          size={16}
          color={colors.text}
          p={7}
          action={() => onEditPress?.(account)}
          style={{ borderWidth: 1, borderRadius: 6, borderColor: colors.cardBorder }}
        />
      ) : null}
    </BaseView>
  )
})
