/*
 * Shows a text clipped to a number of lines, with a toggle below it that expands the text and
 * clips it again. The text is drawn twice, once visibly and once in an unseen box, so that the
 * heights of both forms are known. The toggle appears only when the whole form is taller than the
 * clipped one, so a short text gets none.
 */
import { useEffect, useState } from 'react'
import { type LayoutChangeEvent, View } from 'react-native'
import { BaseText, type TextFontProps } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { useI18nContext } from '@/i18n'

type Props = Omit<TextFontProps, 'lineHeight'> & {
  text: string
  /** Shown while compressed. */
  numberOfLines?: number
  /** Told whether the text is expanded: at first, and at every change. */
  onReadMore?: (isExpanded: boolean) => void
}

export function CompressAndExpandBaseText({ text, numberOfLines = 4, onReadMore, ...font }: Props) {
  const { LL } = useI18nContext()
  const [isExpanded, setIsExpanded] = useState(false)
  // Both heights start at 0, and 0 > 0 + 1 is false, so no toggle shows before a layout is
  // reported. Whole 120 against clipped 80 shows it; 80 against 80 doesn't.
  const [wholeHeight, setWholeHeight] = useState(0)
  const [clippedHeight, setClippedHeight] = useState(0)
  useEffect(() => onReadMore?.(isExpanded), [isExpanded, onReadMore])

  // Each form reports to its own height state, wherever it is drawn, so the comparison still holds
  // after a toggle swaps the visible and the unseen one.
  const draw = (isWhole: boolean) => (
    <BaseText
      {...font}
      numberOfLines={isWhole ? undefined : numberOfLines}
      ellipsizeMode="tail"
      onLayout={({ nativeEvent }: LayoutChangeEvent) =>
        (isWhole ? setWholeHeight : setClippedHeight)(nativeEvent.layout.height)
      }
    >
      {text}
    </BaseText>
  )
  return (
    <View>
      {draw(isExpanded)}
      {/* Not every platform tells how many lines it left out: the other form is measured unseen. */}
      <View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        pointerEvents="none"
        style={{ position: 'absolute', left: 0, right: 0, height: 0, overflow: 'hidden', opacity: 0 }}
      >
        {draw(!isExpanded)}
      </View>
      {wholeHeight > clippedHeight + 1 ? (
        <BaseTouchable
          testID="CompressAndExpandBaseText-toggle"
          hitSlop={13}
          underlined
          font="subSubTitle"
          title={isExpanded ? LL.COMMON_LBL_READ_LESS() : LL.COMMON_LBL_READ_MORE()}
          action={() => setIsExpanded(!isExpanded)}
          style={{ alignSelf: 'flex-start' }}
        />
      ) : null}
    </View>
  )
}
