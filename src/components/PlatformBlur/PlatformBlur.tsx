/*
 * Hides what lies beneath it, with a blur on iOS and a plain cover elsewhere. The caption is built
 * once, and the branch that runs decides whether to place it.
 */
import { StyleSheet } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { BlurView } from '@/design/components/BlurView'
import { isIOS } from '@/platform/os'

type Props = {
  /** Of the opaque cover that Android gets. */
  backgroundColor: string
  /**
   * Has an effect on iOS only.
   */
  blurAmount?: number
  text: string
  /**
   * The cover on other platforms shows the text whatever this says.
   */
  showTextOnIOS?: boolean
  /**
   * Has no effect on iOS. On the cover it raises the centred caption by half its value: 40 moves
   * it up by 20.
   */
  paddingBottom?: number
}

/** Covers the whole box that it lies in. */
export function PlatformBlur({
  backgroundColor,
  blurAmount = 3,
  text,
  showTextOnIOS = false,
  paddingBottom = 0,
}: Props) {
  const caption = (
    <BaseText typographyFont="bodyMedium" align="center">
      {text}
    </BaseText>
  )
  if (isIOS()) {
    return (
      <BlurView blurAmount={blurAmount} style={styles.cover}>
        {showTextOnIOS ? caption : null}
      </BlurView>
    )
  }
  return (
    <BaseView bg={backgroundColor} style={[styles.cover, { paddingBottom }]}>
      {caption}
    </BaseView>
  )
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
