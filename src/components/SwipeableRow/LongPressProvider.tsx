/*
 * Wraps its children in a long-press gesture that opens a menu in a modal. Choosing an item closes
 * the menu and reports the item's index; pressing the ground or going back closes it without a
 * report.
 */
import { type ReactNode, useMemo } from 'react'
import { Modal, Pressable, StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useDisclosure } from '@/design/hooks/useDisclosure'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/**
 * Titles serve as React keys, so they must differ within one menu. destructive only turns the
 * title to the danger colour; it asks for no confirmation.
 */
export type LongPressItem = { title: string; subtitle?: string; systemIcon?: string; destructive?: boolean }

/**
 * The index is the position in items as last rendered, so the caller must read it against that
 * same list.
 */
type Props = { items: readonly LongPressItem[]; action: (index: number) => void; children: ReactNode }

/** A long press on the children offers the items; `action` is told the index of the chosen one. */
export function LongPressProvider({ items, action, children }: Props) {
  const { colors, shadows } = useTheme()
  const { LL } = useI18nContext()
  // The gesture below calls onOpen, an ordinary function that sets React state, hence
  // runOnJS(true). It is rebuilt only when onOpen changes.
  const { isOpen, onOpen, onClose } = useDisclosure()
  // A gesture, since a pressable around a pressable hears nothing; it also takes the touch from the child.
  const longPress = useMemo(
    () => Gesture.LongPress().minDuration(500).runOnJS(true).onStart(onOpen),
    [onOpen],
  )
  // Closes before acting, so that an action which opens something else doesn't find this menu
  // still asked to be visible.
  const choose = (index: number) => {
    onClose()
    action(index)
  }
  // collapsable={false} keeps the wrapper as a real native view on Android, where a view that only
  // does layout may be flattened away and leave the detector nothing to attach to. onRequestClose
  // answers Android's back button.
  return (
    <>
      <GestureDetector gesture={longPress}>
        <View collapsable={false}>{children}</View>
      </GestureDetector>
      <Modal visible={isOpen} transparent animationType="fade" onRequestClose={onClose}>
        <View style={styles.ground}>
          {/* Beside the menu: around it, it would hide the items from a screen reader. */}
          <Pressable
            style={StyleSheet.absoluteFill}
            onPress={onClose}
            role="button"
            aria-label={LL.BTN_DISMISS()}
            testID="LongPressMenu-ground"
          />
          <BaseView bg={colors.card} borderRadius={16} overflow="hidden" style={[styles.menu, shadows.card]}>
            {items.map(({ title, subtitle, destructive }, index) => (
              <BaseTouchable
                key={title}
                action={() => choose(index)}
                style={styles.item}
                testID={`LongPressMenu-${index}`}
              >
                <BaseText typographyFont="bodyMedium" color={destructive ? colors.danger : colors.text}>
                  {title}
                </BaseText>
                {subtitle ? <BaseText typographyFont="captionRegular">{subtitle}</BaseText> : null}
              </BaseTouchable>
            ))}
          </BaseView>
        </View>
      </Modal>
    </>
  )
}

/**
 * The menu fills the width inside the ground's padding, up to 320: a 360-point screen gives 360 -
 * 2 * 40 = 280, a 430-point one would give 350 and is held at 320.
 */
const styles = StyleSheet.create({
  ground: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 40,
    backgroundColor: COLORS.BLACK_TRANSPARENT,
  },
  menu: { width: '100%', maxWidth: 320 },
  item: { paddingHorizontal: 20, paddingVertical: 16 },
})
