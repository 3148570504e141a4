/*
 * Draws the entry row of the amount step: the unit on top, then the text input, the "Max" button
 * and the switch between token and fiat. It holds no amount itself: `entry` supplies the text and
 * takes the changes, while `look` supplies colours and font size. The one state kept here is
 * whether the input has focus, which decides who controls the cursor.
 */
import { useState } from 'react'
import { Keyboard, TextInput } from 'react-native'
import Animated from 'react-native-reanimated'
import { TokenImage } from '@/components/Tokens/TokenImage'
import { CURRENCY_SYMBOLS } from '@/constants/currencies'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { defaults } from '@/design/theme/typography'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import type { TokenWithBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import type { useAmountEntry } from './useAmountEntry'
import type { useUI } from './useUI'

/**
 * Handed to the input while it has no focus, so that a text wider than the field is shown from its
 * first digit.
 */
const START = { start: 0, end: 0 }
/**
 * Created once for the module. Inside the component it would be a new type at each render, and
 * React would remount the input and lose its focus.
 */
const AnimatedTextInput = Animated.createAnimatedComponent(TextInput)

type Props = {
  token: TokenWithBalance
  entry: ReturnType<typeof useAmountEntry>
  look: ReturnType<typeof useUI>
  /**
   * False removes the switch altogether, whereas a running fee check merely disables it.
   */
  canToggle: boolean
}

export function AmountField({ token, entry, look, canToggle }: Props) {
  const theme = useTheme()
  const { colors } = theme
  const { LL } = useI18nContext()
  const currency = useAppSelector(selectCurrency)
  // While true, `selection` is undefined and the cursor moves freely. A fixed START would hold it
  // in front of the first digit during typing.
  const [isTyping, setIsTyping] = useState(false)
  const fillIn = () => {
    // The chosen amount shows its whole units, which the field hides while it follows the cursor.
    Keyboard.dismiss()
    entry.onMax()
  }
  // The switch is labelled with the unit it leads to: the token's symbol in fiat mode, the
  // currency in token mode.
  return (
    <BaseView flex={1} gap={8}>
      <BaseView flexDirection="row" gap={8}>
        {entry.isFiat ? null : (
          <TokenImage
            icon={token.icon}
            symbol={token.symbol}
            iconSize={20}
            isOskaneToken={AddressUtils.isOskaneToken(token.address)}
            isCrossChainToken={Boolean(token.crossChainProvider)}
          />
        )}
        <BaseText typographyFont="captionBold" testID="SendScreen_unit">
          {entry.isFiat ? `${currency} ${CURRENCY_SYMBOLS[currency]}` : token.symbol}
        </BaseText>
      </BaseView>
      <BaseView flexDirection="row" gap={8}>
        <AnimatedTextInput
          testID="SendScreen_amountInput"
          aria-label={LL.SEND_AMOUNT()}
          autoFocus
          contextMenuHidden
          keyboardType="decimal-pad"
          placeholder="0"
          placeholderTextColor={look.placeholderColor}
          value={entry.shownText}
          onChangeText={entry.onChange}
          onFocus={() => setIsTyping(true)}
          onBlur={() => setIsTyping(false)}
          selection={isTyping ? undefined : START}
          style={[
            { flex: 1, minWidth: 0, padding: 0, fontFamily: defaults.largeTitle.fontFamily },
            look.animatedStyleInputColor,
            look.animatedFontStyle,
          ]}
        />
        <BaseButton
          testID="SendScreen_maxButton"
          size="sm"
          px={12}
          py={8}
          radius={30}
          haptics="Light"
          title={LL.SEND_RANGE_MAX()}
          action={fillIn}
        />
        {canToggle ? (
          <BaseIcon
            name="icon-refresh-cw"
            size={20}
            p={6}
            bg={colors.button}
            color={colors.background}
            haptics="Light"
            testID="SendScreen_toggleButton"
            aria-label={entry.isFiat ? token.symbol : currency}
            disabled={entry.isPending}
            action={entry.onToggle}
          />
        ) : null}
      </BaseView>
    </BaseView>
  )
}
