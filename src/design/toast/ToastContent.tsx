/*
 * Lays out one toast: an icon beside a column with the optional address line, the message and the
 * optional link line. A press on the body hides the toast, while a press on an active link runs
 * the caller's action first. Colours come from the styles handed in, fonts from the typography
 * defaults.
 */
import { Pressable, Text, View } from 'react-native'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseView } from '@/design/components/BaseView'
import { Icon, type IconName } from '@/design/components/Icon'
import { lineHeightFor } from '@/design/theme/lineHeightFor'
import { defaults } from '@/design/theme/typography'
import { useLocale } from '@/i18n'
import { hideToast, type ToastOptions } from '@/platform/toast'
import { ToastAddressesContent } from './ToastAddressesContent'
import type { ToastStyles } from './toastStyles'

/**
 * toastConfig hands over the request's textLink as text3.
 */
type Props = Pick<ToastOptions, 'text1' | 'text2' | 'addresses' | 'onPress' | 'testID'> & {
  styles: ToastStyles
  icon: IconName
  /** The text of the link line. */
  text3?: string
}

export function ToastContent({ styles, icon, text1, text2, text3, addresses, onPress, testID }: Props) {
  const color = styles.textColor
  const locale = useLocale()
  const main = { ...defaults.bodyMedium, lineHeight: lineHeightFor(locale, defaults.bodyMedium), color }
  // It has no colour of its own: text2 is nested in the main text and inherits from it, while the
  // link line stands alone and has to add the colour.
  const plain = { ...defaults.body, lineHeight: main.lineHeight }
  // The toast goes away as soon as the action returns; nothing waits for work it has started.
  const followLink = () => {
    onPress?.()
    hideToast()
  }
  // Without onPress the third line is plain text with no role, underline or handler, so a press on
  // it reaches the Pressable and just hides the toast.
  return (
    <View style={styles.container} role="alert" aria-live="polite">
      {/* Its texts are read out one by one, and its link is found by itself. */}
      <Pressable accessible={false} tabIndex={-1} style={styles.contentContainer} onPress={hideToast}>
        <BaseIcon name={icon} size={20} color={styles.iconColor} />
        <BaseView flex={1} px={12} style={styles.textContainer}>
          {addresses ? (
            <ToastAddressesContent addresses={addresses} styles={styles.addressesTextColor} />
          ) : null}
          <Text style={main}>
            {text1}
            {text2 ? <Text style={plain}> {text2}</Text> : null}
          </Text>
          {text3 ? (
            <Text
              testID={testID}
              role={onPress ? 'link' : undefined}
              onPress={onPress && followLink}
              style={[plain, { color }, onPress && { textDecorationLine: 'underline' }]}
            >
              {text3} <Icon name="icon-arrow-link" size={12} color={color} />
            </Text>
          ) : null}
        </BaseView>
      </Pressable>
    </View>
  )
}
