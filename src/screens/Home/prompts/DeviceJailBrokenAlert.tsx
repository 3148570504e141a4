/*
 * Draws a bordered row in the theme's error colours: a shield icon beside a translated sentence,
 * part of which is set in semi-bold. It neither keeps state nor looks at the device, so whoever
 * renders it decides when it shows.
 */
import { Text } from 'react-native'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText, resolveFont } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext, WrapTranslation } from '@/i18n'

/**
 * Worked out once, when the module loads, since nothing in it depends on the theme or the
 * language.
 */
const strong = resolveFont({ fontFamily: 'Inter-SemiBold', fontSize: 14, fontWeight: '600' })

export function DeviceJailBrokenAlert() {
  const { LL } = useI18nContext()
  const { errorVariant } = useTheme().colors
  return (
    <BaseView
      flexDirection="row"
      gap={12}
      p={12}
      borderRadius={8}
      bg={errorVariant.background}
      style={{ borderWidth: 1, borderColor: errorVariant.border }}
      testID="DeviceJailBrokenAlert"
    >
      <BaseIcon name="icon-shield-alert" size={18} color={errorVariant.icon} />
      <BaseText typographyFont="body" color={errorVariant.title} flexShrink={1}>
        <WrapTranslation
          message={LL.ALERT_TITLE_JAILBROKEN_DEVICE_2()}
          renderComponent={() => <Text style={strong}>{LL.ALERT_TITLE_JAILBROKEN_DEVICE_1()}</Text>}
        />
      </BaseText>
    </BaseView>
  )
}
