/*
 * Draws a search field that can share its row with an icon button. The caller owns the text;
 * whether it is empty decides the width that the field springs to. The width lives in a shared
 * value, so the animation runs without drawing the component again.
 */
import { useEffect } from 'react'
import { useWindowDimensions } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated'
import { BaseSearchInput } from '@/design/components/BaseSearchInput'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { footerSpring } from '../Footers/footerSpring'
import { PressableIcon } from './PressableIcon'

type Props = {
  placeholder: string
  value: string
  onTextChange: (text: string) => void
  /** A glyph beside the field, shown while `onIconPress` is given too. */
  iconName?: IconName
  iconColor?: string
  onIconPress?: () => void
  testID?: string
}

/**
 * Width kept free for the icon beside the resting field; the icon takes 32 of it and the padding
 * before it 16.
 */
const ICON_ROOM = 56

/** A search field that takes the whole row while it holds text. */
export function AnimatedSearchBar({
  placeholder,
  value,
  onTextChange,
  iconName,
  iconColor,
  onIconPress,
  testID,
}: Props) {
  const { width: windowWidth } = useWindowDimensions()
  // The room as a percentage of the window: at a width of 400 it is 14, so the field rests at 86.
  // Without an icon it rests at 100.
  const restingShare = iconName ? 100 - (ICON_ROOM / windowWidth) * 100 : 100
  const share = useSharedValue(restingShare)
  const hasText = value.length > 0
  // Runs when text appears or is cleared, not on each letter, since hasText stays the same in
  // between. A turned window changes restingShare and starts the spring too.
  useEffect(() => {
    share.value = withSpring(hasText ? 100 : restingShare, footerSpring)
  }, [hasText, restingShare, share])
  const width = useAnimatedStyle(() => ({ width: `${share.value}%` }))
  // The field may not shrink, so at full width it pushes the icon out of the row, where the hidden
  // overflow cuts it off. The cross inside the field empties the text, which brings the icon back.
  return (
    <BaseView flexDirection="row" overflow="hidden">
      <Animated.View style={[{ flexShrink: 0 }, width]}>
        <BaseSearchInput
          testID={testID}
          placeholder={placeholder}
          value={value}
          setValue={onTextChange}
          showIcon={hasText}
          iconName="icon-x"
          iconSize={18}
          onIconPress={() => onTextChange('')}
        />
      </Animated.View>
      {iconName && onIconPress ? (
        <BaseView pl={16} alignItems="center" justifyContent="center">
          <PressableIcon title={iconName} size={32} color={iconColor} action={onIconPress} />
        </BaseView>
      ) : null}
    </BaseView>
  )
}
