/*
 * Lets the user enter an amount and a direction for a conversion, then hands both on to the screen
 * that sends it. The entry hook holds the state, and the two cards show it from opposite sides:
 * typing or "Max" in the sending card updates the hook, and the new text comes back to both. The
 * round button between the cards flips the direction. Confirming closes the sheet and calls the
 * converter that fits the direction, while dismissing the sheet resets the entry.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useRef } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { CARD_GAP, ConvertMossbayCard } from './ConvertMossbayCard'
import { useConversionEntry } from './useConversionEntry'
import { useConvertMossbayTokens } from './useConvertMossbayTokens'

type Props = { onClose: () => void; ref?: Ref<BottomSheetModal> }

/** Asks how many reward tokens become voting tokens, or the other way round. */
export function ConvertMossbayBottomSheet({ onClose, ref }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { convertR3ap, convertB4lt } = useConvertMossbayTokens()
  const entry = useConversionEntry()
  const { amount, isReversed, isError } = entry
  // The ref follows the direction: a card attaches it to its field just while that card sends, so
  // focusing it reaches the editable field.
  const fieldRef = useRef<TextInput>(null)
  // Both cards get the same props and pick what applies to them by isSender. The amount here is
  // the text for display; confirm passes on the plain one.
  const shared = {
    fieldRef,
    amount: entry.shownAmount,
    isError,
    onChange: entry.onChange,
    onMax: entry.onMax,
  }
  // The button is disabled while the amount is empty or above the balance, so neither reaches this
  // point. Closing may reset the entry, but amount and isReversed are constants of this render and
  // keep their values for the call that follows.
  const confirm = () => {
    onClose()
    if (isReversed) convertB4lt(amount)
    else convertR3ap(amount)
  }
  // The cards keep their order in the tree and trade places by being shifted. Reversed, the R3AP
  // card gets place 1 and moves down, and the B4LT card gets -1 and moves up.
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight
      blurBackdrop
      onDismiss={entry.reset}
      // Before it stands open it takes no input.
      onChange={index => index === 0 && fieldRef.current?.focus()}
    >
      <BaseView gap={16} testID="ConvertMossbayBottomSheet">
        <BaseText typographyFont="subSubTitleSemiBold" role="heading">
          {LL.TITLE_CONVERT_MOSSBAY_TOKENS()}
        </BaseText>
        <BaseText lineHeight={20}>{LL.BD_MOSSBAY_TOKEN_CONVERSION()}</BaseText>
        <BaseView gap={CARD_GAP}>
          <ConvertMossbayCard
            {...shared}
            token={entry.R3AP}
            balance={entry.r3apBalance}
            isSender={!isReversed}
            place={isReversed ? 1 : 0}
          />
          <ConvertMossbayCard
            {...shared}
            token={entry.B4LT}
            balance={entry.b4ltBalance}
            isSender={isReversed}
            place={isReversed ? -1 : 0}
          />
          <BaseView
            pointerEvents="box-none"
            alignItems="center"
            justifyContent="center"
            style={StyleSheet.absoluteFill}
          >
            <BaseIcon
              name="icon-arrow-up-down"
              size={16}
              color={colors.convertMossbayCard.swapIcon}
              action={entry.onSwitch}
              haptics="Light"
              testID="ConvertMossbay_switch"
              style={{
                width: 32,
                height: 32,
                borderRadius: 8,
                borderWidth: 1,
                borderColor: colors.cardBorder,
                backgroundColor: colors.card,
              }}
            />
          </BaseView>
        </BaseView>
        <BaseView gap={4}>
          <BaseText typographyFont="captionMedium">{LL.BD_MOSSBAY_TOKEN_CONVERSION_RATIO()}</BaseText>
          <BaseText typographyFont="captionRegular" color={colors.subtitle}>
            {LL.BD_GAS_REQUIRED_FOR_CONVERSION()}
          </BaseText>
        </BaseView>
        <BaseButton
          testID="Convert_Action_BTN"
          w={100}
          haptics="Light"
          title={LL.BTN_CONVERT()}
          disabled={isError || amount === ''}
          action={confirm}
        />
      </BaseView>
    </BaseBottomSheet>
  )
}
