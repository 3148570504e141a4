/*
 * Stands in for an empty token list: a button to receive tokens with a line of text under it.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/**
 * The caller decides where the press leads; nothing is navigated or stored here.
 */
export function NoTokensButton({ onPress }: { onPress: () => void }) {
  const { LL } = useI18nContext()
  // Only the button's background follows the theme. Icon and label take a fixed palette colour, so
  // a new secondary colour has to stay readable under it.
  const { colors } = useTheme()
  return (
    <BaseView alignItems="center" gap={16}>
      <BaseTouchable
        haptics="Light"
        action={onPress}
        testID="NoTokensButton"
        style={{
          width: '40%',
          minHeight: 75,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 16,
          backgroundColor: colors.secondary,
        }}
      >
        <BaseIcon name="icon-arrow-down" size={32} color={COLORS.DARK_PURPLE} />
        <BaseText typographyFont="bodyMedium" color={COLORS.DARK_PURPLE}>
          {LL.MANAGE_CUSTOM_TOKENS_RECEIVE_TOKENS()}
        </BaseText>
      </BaseTouchable>
      <BaseText typographyFont="body">{LL.SB_YOUR_TOKENS_EMPTY()}</BaseText>
    </BaseView>
  )
}
