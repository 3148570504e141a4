/*
 * Puts the heading of the token section beside an icon that opens token management.
 */
import { useNavigation } from '@react-navigation/native'
import { memo } from 'react'
import { Routes } from '@/constants/routes'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/**
 * Takes no props, so memo keeps it from being drawn again with its parent; a new language or theme
 * still reaches it through the hooks.
 */
export const EditTokensBar = memo(function EditTokensBar() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const navigation = useNavigation()
  // No text beside the icon says what it does, so its aria-label gives screen readers a name for
  // it.
  return (
    <BaseView flexDirection="row" justifyContent="space-between">
      <BaseText typographyFont="bodySemiBold" role="heading">
        {LL.SB_MY_TOKENS()}
      </BaseText>
      <BaseIcon
        name="icon-settings-2"
        size={20}
        color={colors.text}
        haptics="Light"
        aria-label={LL.MANAGE_TOKEN_TITLE()}
        action={() => navigation.navigate(Routes.MANAGE_TOKEN)}
        testID="EditTokensBar_BaseIcon_manageToken"
      />
    </BaseView>
  )
})
