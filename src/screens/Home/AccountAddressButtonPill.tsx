/*
 * Draws a pill with two touch areas: the account's name or address, which calls `openQRCodeSheet`,
 * and an icon that calls `switchAccount`. The name is looked up from `text` by `useQns`; while
 * there is none, the address is shown in the form `humanAddress` gives it.
 */
import { StyleSheet } from 'react-native'
import { useQns } from '@/chain/names/useQns'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { AddressUtils } from '@/utils/AddressUtils'

type Props = {
  /** The account's address. */
  text: string
  openQRCodeSheet: () => void
  switchAccount: () => void
}

export function AccountAddressButtonPill({ text, openQRCodeSheet, switchAccount }: Props) {
  const { colors, isDark } = useTheme()
  const { LL } = useI18nContext()
  const { name } = useQns({ address: text })
  const color = isDark ? colors.text : colors.primary
  // Each half leaves out `hitSlop` on the side of the divider, so that neither reaches into the
  // other's touches.
  return (
    <BaseView flexDirection="row" bg={colors.primaryReversed} borderRadius={10} style={styles.pill}>
      <BaseTouchable
        haptics="Light"
        action={openQRCodeSheet}
        hitSlop={{ top: 6, bottom: 6, left: 6 }}
        style={[styles.half, styles.address]}
        testID="AccountCard_addressButton"
      >
        <BaseText typographyFont="smallCaptionRegular" color={color} numberOfLines={1} pr={6} flexShrink={1}>
          {name || AddressUtils.humanAddress(text)}
        </BaseText>
        <BaseIcon name="icon-copy" size={12} color={color} />
      </BaseTouchable>
      <BaseView bg={color} style={styles.divider} />
      <BaseTouchable
        haptics="Light"
        action={switchAccount}
        hitSlop={{ top: 6, bottom: 6, right: 6 }}
        style={styles.half}
        aria-label={LL.COMMON_SELECT_ACCOUNT()}
        testID="AccountCard_changeAccountButton"
      >
        <BaseIcon name="icon-arrow-left-right" size={20} color={color} />
      </BaseTouchable>
    </BaseView>
  )
}

/**
 * Only the address half may shrink. The other keeps 20 for its icon and 8 at each side, 36 in all.
 * In a parent 300 wide the pill gets at most 150, which leaves 113 for the address half after the
 * divider, and a longer name is cut to one line.
 */
const styles = StyleSheet.create({
  // However long a name is, the account's own stands beside it.
  pill: { height: 32, maxWidth: '50%' },
  half: { height: '100%', flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  address: { flexShrink: 1 },
  divider: { width: 1, height: '100%' },
})
