/*
 * Fills the place of an empty contact list with a large plus button and two lines of text below
 * it. It holds no state and leaves the effect of a press to the caller. The icon and label take a
 * fixed palette colour while the button's background follows the theme, so the secondary colour of
 * each theme has to contrast with that one purple.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

export function AddContactButton({ onPress }: { onPress: () => void }) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  return (
    <BaseView alignItems="center">
      <BaseTouchableBox
        testID="create-contact-button"
        haptics="Light"
        action={onPress}
        bg={colors.secondary}
        w="40%"
        flexDirection="column"
        justifyContent="center"
      >
        <BaseIcon name="icon-plus" size={55} color={COLORS.DARK_PURPLE} />
        <BaseText typographyFont="smallButtonPrimary" color={COLORS.DARK_PURPLE} align="center">
          {LL.BTN_CREATE_CONTACT()}
        </BaseText>
      </BaseTouchableBox>
      <BaseText typographyFont="body" pt={16}>
        {LL.SB_CONTACT_LIST_EMPTY()}
      </BaseText>
      <BaseText typographyFont="body">{LL.SB_CREATE_ONE()}</BaseText>
    </BaseView>
  )
}
