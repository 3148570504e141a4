/*
 * Lays two buttons behind an account row, to be uncovered by a swipe. The first switches the
 * account's visibility in the store at once; the second only passes the account to the caller, who
 * asks before removing it.
 */
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { Icon } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppDispatch } from '@/store/hooks'
import { toggleAccountVisibility } from '@/store/slices/accountSlice'
import type { Account } from '@/types'

type Props = { account: Account; isSelected: boolean; confirmRemoveAccount: (account: Account) => void }

/**
 * Also the snap point of the row, so the two change together. The view is 140 + 12 = 152 wide, and
 * its left padding takes the 12, which leaves 70 for each button.
 */
export const ACCOUNT_UNDERLAY_WIDTH = 140

/**
 * `as const` keeps the values as literals; widened to `string` they would not fit the style types.
 */
const button = { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' } as const

/** Hides or removes an account. The selected one can be neither. */
export function AccountUnderlay({ account, isSelected, confirmRemoveAccount }: Props) {
  const { colors, isDark } = useTheme()
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  // Affects the look only. What keeps the selected account from being hidden or removed here is
  // `disabled` on each button.
  const opacity = isSelected ? 0.5 : 1
  return (
    <BaseView
      flexDirection="row"
      alignSelf="flex-end"
      // Reaches under the row's round corners.
      style={{ height: '100%', width: ACCOUNT_UNDERLAY_WIDTH + 12, paddingLeft: 12 }}
      bg={colors.secondary}
      borderRadius={12}
      overflow="hidden"
    >
      <BaseTouchable
        testID={`toggle-${account.address}`}
        aria-label={account.visible ? LL.COMMON_HIDE() : LL.COMMON_SHOW()}
        haptics="Light"
        disabled={isSelected}
        action={() => dispatch(toggleAccountVisibility({ address: account.address }))}
        style={[button, { opacity, backgroundColor: colors.secondary }]}
      >
        <Icon
          name={account.visible ? 'icon-eye' : 'icon-eye-off'}
          size={20}
          color={isDark ? colors.textReversed : colors.text}
        />
      </BaseTouchable>
      <BaseTouchable
        testID={`remove-${account.address}`}
        aria-label={LL.COMMON_BTN_REMOVE()}
        disabled={isSelected}
        action={() => confirmRemoveAccount(account)}
        style={[button, { opacity, backgroundColor: colors.danger }]}
      >
        <Icon name="icon-trash-2" size={20} color={colors.card} />
      </BaseTouchable>
    </BaseView>
  )
}
