import { type ComponentType, lazy, Suspense } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { BaseStatusBar } from '@/design/components/BaseStatusBar'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

const SIZE = { width: 300, height: 300 }

/** A browser may have no way left to fetch the picture: the text alone says enough then. */
const InternetDownAnimation = lazy(
  async (): Promise<{ default: ComponentType<{ style: StyleProp<ViewStyle> }> }> => {
    const picture = await import('./InternetDownAnimation').catch(() => undefined)
    return { default: picture?.InternetDownAnimation ?? (() => null) }
  },
)

/** Takes the place of the application until the device is connected again. */
export function InternetDownScreen() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  return (
    <BaseView
      testID="InternetDownScreen"
      flex={1}
      alignItems="center"
      justifyContent="center"
      bg={colors.background}
    >
      <BaseStatusBar />
      <BaseView style={SIZE}>
        <Suspense>
          <InternetDownAnimation style={SIZE} />
        </Suspense>
      </BaseView>
      <BaseText align="center" color={colors.text}>
        {LL.ALERT_MSG_INTERNET_DOWN()}
      </BaseText>
    </BaseView>
  )
}
