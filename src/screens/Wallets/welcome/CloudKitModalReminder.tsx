/*
 * Draws a card that slides up from the bottom over a dimmed screen and offers to restore a number
 * of wallets. It keeps no state: the parent decides through `isVisible` whether it shows, and gets
 * every choice back through `onRestore` or `onClose`. The card is light in both themes, so its
 * texts use a fixed dark ink, and only the restore button follows the theme.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { Image, Modal, Pressable, StyleSheet, Text, useWindowDimensions } from 'react-native'
import Animated, { SlideInDown } from 'react-native-reanimated'
import Clouds from '@/Assets/Img/Clouds.png'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/**
 * The callbacks only report a choice. The card stays until the parent sets `isVisible` to false,
 * after `onRestore` too. `count` is printed as given, so the parent has to keep zero away.
 */
type Props = { isVisible: boolean; count: number; onRestore: () => void; onClose: () => void }

/**
 * Theme colours would turn light in dark mode and fade into the card's white gradient.
 */
const INK = COLORS.DARK_PURPLE

/** Tells a new user of the wallets that iCloud holds. A touch beside the buttons closes it. */
export function CloudKitModalReminder({ isVisible, count, onRestore, onClose }: Props) {
  const { LL } = useI18nContext()
  const { colors, isDark } = useTheme()
  // The hook renders again when the window changes, so the card follows a rotation. In a window of
  // 390 by 800 it is 366 wide, which leaves 12 on either side like the margin below it, and at
  // least 400 high; longer texts let it grow.
  const { width, height } = useWindowDimensions()
  // Background and text colour are chosen as a pair: changing one of them alone can make the title
  // unreadable in one of the themes.
  const buttonColor = isDark ? colors.background : INK
  const buttonText = isDark ? colors.text : COLORS.WHITE
  // `onRequestClose` answers Android's back button. The card has no press handler of its own, so a
  // touch on its text or picture reaches the overlay around it and closes the reminder as well.
  return (
    <Modal visible={isVisible} transparent animationType="fade" onRequestClose={onClose}>
      {/* As one element it would hide its buttons from a screen reader. */}
      <Pressable testID="cloud-reminder" accessible={false} style={styles.overlay} onPress={onClose}>
        <Animated.View
          entering={SlideInDown}
          style={[styles.card, { width: width - 24, minHeight: height / 2 }]}
        >
          <LinearGradient colors={[COLORS.WHITE, COLORS.LIGHT_GRAY]} style={styles.content}>
            <Image source={Clouds} resizeMode="cover" style={styles.picture} />
            <BaseView p={24} gap={12}>
              <BaseText typographyFont="title" color={INK} align="center" role="heading">
                {LL.WELCOME_BACK()}
              </BaseText>
              <BaseText typographyFont="body" color={INK} align="center">
                {LL.WE_FOUND()}
                <Text style={styles.count}>{`${count} `}</Text>
                {LL.WALLETS_SAVED_ON_ICLOUD()}
              </BaseText>
              <BaseText typographyFont="body" color={INK} align="center">
                {LL.WOULD_YOU_LIKE_TO()}
                <Text style={styles.bold}>{LL.RESTORE()}</Text>
                {LL.THEM()}
              </BaseText>
              <BaseButton
                testID="cloud-reminder-restore"
                w={100}
                title={LL.TAKE_ME_TO_ICLOUD()}
                bgColor={buttonColor}
                textColor={buttonText}
                rightIcon={
                  <BaseIcon name="icon-cloud" size={16} color={buttonText} style={{ marginLeft: 8 }} />
                }
                action={onRestore}
              />
              <BaseButton
                testID="cloud-reminder-close"
                w={100}
                variant="ghost"
                textColor={INK}
                title={LL.NO_THANKS()}
                action={onClose}
              />
            </BaseView>
          </LinearGradient>
        </Animated.View>
      </Pressable>
    </Modal>
  )
}

/**
 * `flex-end` holds the card at the bottom edge, and `overflow` cuts the picture and the gradient
 * to its round corners.
 */
const styles = StyleSheet.create({
  overlay: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  card: { marginBottom: 12, borderRadius: 24, overflow: 'hidden' },
  content: { flex: 1 },
  picture: { width: '100%', height: 140 },
  count: { color: COLORS.MEDIUM_GREEN, fontWeight: 'bold' },
  bold: { fontWeight: 'bold' },
})
