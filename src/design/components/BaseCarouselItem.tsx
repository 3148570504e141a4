/*
 * Draws one slide, as wide as the window, whose content is a link, with an optional close button
 * over its corner. A press passes onPressed, which drops drags, and then open, which gives the
 * link to the in-app opener from the context or to openLink and reports it to onPress. The close
 * button stands beside the touchable, not inside it, so closing doesn't open the link.
 */
import { type ReactNode, useContext, useRef } from 'react'
import {
  type GestureResponderEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import { openLink } from '@/platform/links'
import { BaseIcon } from './BaseIcon'
import { InAppLinkContext } from './InAppLinkContext'
import { touchMargin } from './press'

/**
 * 'before' reports a press even if the link then fails to open; 'after' leaves out a press whose
 * openLink failed.
 */
export type PressActivation = 'before' | 'after'

export type BaseCarouselItemProps = {
  href?: string
  isExternalLink?: boolean
  name?: string
  onPress?: (name: string) => void
  onPressActivation?: PressActivation
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  contentWrapperStyle?: StyleProp<ViewStyle>
  testID?: string
  closable?: boolean
  /**
   * Closing only calls this; taking the slide away is up to the caller.
   */
  onClose?: () => void
  closeButtonStyle?: StyleProp<ViewStyle>
}

/**
 * In the units of pageX; a press that moved exactly this far still counts.
 */
const MOST_MOVED = 10

export function BaseCarouselItem({
  href,
  isExternalLink = false,
  name = '',
  onPress,
  onPressActivation = 'before',
  children,
  style,
  contentWrapperStyle,
  testID,
  closable = false,
  onClose,
  closeButtonStyle,
}: BaseCarouselItemProps) {
  const { width } = useWindowDimensions()
  const { LL } = useI18nContext()
  const openInApp = useContext(InAppLinkContext)

  const open = async () => {
    if (!href) return
    if (onPressActivation === 'before') onPress?.(name)
    // Without an opener in the context, links go to openLink, as external ones do even when there
    // is one.
    if (openInApp && !isExternalLink) {
      openInApp({ title: name || href, url: href })
    } else {
      try {
        await openLink(href)
      } catch {
        // Nothing on the phone opens it, so nobody followed the link.
        return
      }
    }
    if (onPressActivation === 'after') onPress?.(name)
  }

  // A mouse that has moved the slide is let go over it, which browsers take for a click.
  const pressedAt = useRef(0)
  const onPressed = ({ nativeEvent }: GestureResponderEvent) => {
    // Pressed at 200 and let go at 215 is a drag; let go at 208 it opens. The negated test also
    // opens when pageX is missing, since a comparison with NaN is false, where <= would block the
    // press.
    if (!(Math.abs(nativeEvent.pageX - pressedAt.current) > MOST_MOVED)) void open()
  }

  return (
    <View style={[style, styles.slide, { width }]}>
      <TouchableOpacity
        role="link"
        aria-label={name || undefined}
        testID={testID}
        activeOpacity={0.95}
        onPressIn={({ nativeEvent }) => {
          pressedAt.current = nativeEvent.pageX
        }}
        onPress={onPressed}
        style={styles.slide}
      >
        <View style={[styles.content, contentWrapperStyle]}>{children}</View>
      </TouchableOpacity>
      {closable ? (
        <Pressable
          role="button"
          aria-label={LL.BTN_DISMISS()}
          testID="Ironwell_banner_close_button"
          hitSlop={touchMargin(24)}
          onPress={onClose}
          style={[styles.close, closeButtonStyle]}
        >
          <BaseIcon name="icon-x" size={16} color={COLORS.GREY_100} />
        </Pressable>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  slide: { flex: 1, position: 'relative' },
  content: { flex: 1, paddingHorizontal: 16 },
  close: {
    position: 'absolute',
    right: 6,
    top: 6,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 4,
  },
})
