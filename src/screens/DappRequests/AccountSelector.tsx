/*
 * Shows the signing account as a small pill with its icon and a swap arrow. It holds no state: the
 * parent supplies the account and opens a picker in onPress.
 */
import { useQns } from '@/chain/names/useQns'
import { AccountIcon } from '@/components/Accounts/AccountIcon'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { Account } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

/**
 * "short" shows only the icon, "long" adds the name or address.
 */
type Props = { account: Account; variant?: 'short' | 'long'; onPress: () => void }

/** The account that will sign; a press changes it. */
export function AccountSelector({ account, variant = 'short', onPress }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // Used by the long variant alone. A missing or empty name falls back to the address, whereas the
  // label for screen readers takes the account's alias in both variants.
  const { name } = useQns({ address: account.address })
  return (
    <BaseTouchable
      testID="AccountSelector"
      aria-label={`${LL.COMMON_SELECT_ACCOUNT()}, ${account.alias}`}
      haptics="Light"
      action={onPress}
      hitSlop={8}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 8,
        paddingHorizontal: 8,
        paddingVertical: 6,
        borderRadius: 99,
        borderWidth: 1,
        borderColor: colors.border,
      }}
    >
      <AccountIcon address={account.address} size={20} />
      {variant === 'long' ? (
        <BaseText typographyFont="captionMedium">
          {name || AddressUtils.humanAddress(account.address)}
        </BaseText>
      ) : null}
      <BaseIcon name="icon-arrow-left-right" size={14} color={colors.text} />
    </BaseTouchable>
  )
}
