/*
 * Draws one side of the conversion, and slides and recolours it when the direction changes. The
 * parent owns all the data; the card keeps just two animated values, one for its position and one
 * for its border, which follow the place and isSender props. The sending card shows the balance, a
 * "Max" button and an editable field, while the receiving one shows the same amount in a field
 * that can't be edited.
 */
import { type Ref, useEffect } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { FungibleToken, TokenBalance } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { tokenText } from '@/utils/tokenText'
import { ConvertedToken } from './ConvertedToken'
import { DECIMALS, SHOWN_DIGITS } from './conversionAmount'

type Props = {
  token: FungibleToken
  /**
   * When it is missing, it counts as zero: the balance reads as zero and "Max" is disabled.
   */
  balance?: TokenBalance
  isSender: boolean
  /** As the field shows it. */
  amount: string
  /**
   * Both cards receive it, but it colours just the one that sends.
   */
  isError: boolean
  /** How many cards below its own place it stands. */
  place: -1 | 0 | 1
  onChange: (text: string) => void
  onMax: () => void
  /** Of the card that sends. */
  fieldRef: Ref<TextInput>
}

/**
 * Used for the card's style and for the distance it slides, so the two can't drift apart. A height
 * set by the content would break the swap, as the balance row exists on one side at a time.
 */
const HEIGHT = 97
/**
 * The sheet must lay out the cards with this same gap, or they would miss each other's places when
 * they swap.
 */
export const CARD_GAP = 8
const MOVE = { duration: 300 }

/** One of the two tokens; the amount is entered in the card that sends. */
export function ConvertMossbayCard({
  token,
  balance,
  isSender,
  amount,
  isError,
  place,
  onChange,
  onMax,
  fieldRef,
}: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { formatLocale } = useFormatFiat()
  const { inputBg, inputText, borderColor } = colors.convertMossbayCard
  // Both values start from the current props, so a card appears in its place without sliding
  // there. Later changes are animated by the effect below.
  const position = useSharedValue(place)
  const border = useSharedValue(isSender ? 1 : 0)
  useEffect(() => {
    position.value = withTiming(place, MOVE)
    border.value = withTiming(isSender ? 1 : 0, MOVE)
  }, [place, isSender, position, border])
  // A position of 1 moves the card down by 97 + 8 = 105, and -1 moves it up by as much, so the two
  // cards land exactly in each other's places. Halfway through, at 0.5, the shift is 52.5. The
  // border fades between transparent and its colour over the same time.
  const animatedStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: position.value * (HEIGHT + CARD_GAP) }],
    borderColor: interpolateColor(border.value, [0, 1], ['transparent', borderColor]),
  }))
  // Left undefined when there is nothing to signal, so that the balance and the field each fall
  // back to their own usual colour.
  const signalColor = isError && isSender ? colors.danger : undefined
  return (
    <Animated.View style={[styles.card, { backgroundColor: inputBg }, animatedStyle]}>
      <ConvertedToken token={token} caption={isSender ? LL.FROM() : LL.TO()} text={token.name} />
      <BaseView flex={1} alignItems="flex-end" justifyContent="space-between">
        {isSender ? (
          <BaseView flexDirection="row" alignItems="center" gap={8}>
            <BaseText
              typographyFont="captionMedium"
              color={signalColor ?? colors.convertMossbayCard.convertValueText}
              numberOfLines={1}
              testID="ConvertMossbay_balance"
            >
              {tokenText(BigNutils(balance?.balance).toHuman(DECIMALS), SHOWN_DIGITS, formatLocale)}
            </BaseText>
            <BaseButton
              testID="ConvertMossbay_max"
              variant="outline"
              size="sm"
              px={8}
              py={2}
              title={LL.COMMON_BTN_MAX()}
              disabled={BigNutils(balance?.balance).isZero}
              action={onMax}
            />
          </BaseView>
        ) : null}
        <BaseBottomSheetTextInput
          // The other card's field begins anew when the direction changes, and takes the keyboard.
          key={String(isSender)}
          ref={isSender ? fieldRef : undefined}
          testID={isSender ? 'ConvertMossbay_input' : 'ConvertMossbay_output'}
          aria-label={`${isSender ? LL.FROM() : LL.TO()} ${token.symbol}`}
          placeholder="0"
          keyboardType="numeric"
          contextMenuHidden
          value={amount}
          setValue={onChange}
          editable={isSender}
          autoFocus={isSender}
          inputContainerStyle={styles.field}
          containerStyle={styles.fieldBox}
          style={[styles.input, { color: signalColor ?? (isSender ? inputText : colors.textDisabled) }]}
        />
      </BaseView>
    </Animated.View>
  )
}

/**
 * The automatic top margin of fieldBox keeps the field at the bottom of the card, whether or not
 * the balance row stands above it.
 */
const styles = StyleSheet.create({
  card: {
    height: HEIGHT,
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
  },
  fieldBox: { width: '100%', marginTop: 'auto' },
  field: { backgroundColor: 'transparent', borderWidth: 0 },
  input: {
    backgroundColor: 'transparent',
    borderWidth: 0,
    paddingVertical: 2,
    paddingHorizontal: 0,
    paddingLeft: 0,
    paddingRight: 0,
    textAlign: 'right',
    fontSize: 20,
  },
})
