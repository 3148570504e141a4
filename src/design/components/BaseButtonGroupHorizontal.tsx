/*
 * Lays out a row of equally wide choices that are announced as a radio group. The caller owns the
 * selection: selectedButtonIds decides what is marked, and a press only gives a light haptic and
 * hands the button to action. segmentColors picks each cell's colours from its selected and
 * disabled state, and the text colour also goes to renderButton when the caller draws the content.
 */
import type { ReactNode } from 'react'
import { type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native'
import type { IconName } from '@/Assets/Icons/glyphMap'
import { triggerHaptics } from '@/design/HapticsService'
import type { Colors } from '@/design/theme/colors'
import type { TypographyFont } from '@/design/theme/typography'
import { useTheme } from '@/design/theme/useTheme'
import { BaseIcon } from './BaseIcon'
import { BaseSpacer } from './BaseSpacer'
import { BaseText } from './BaseText'
import { BaseView } from './BaseView'

export type BaseButtonGroupHorizontalType = {
  /**
   * Must be unique within the group: it is the React key, the match against selectedButtonIds and
   * the end of the testID.
   */
  id: string
  label: string
  disabled?: boolean
  icon?: IconName
}

/**
 * Generic so that action and renderButton get the caller's own button type back, extra fields
 * included.
 */
type Props<Button extends BaseButtonGroupHorizontalType> = {
  buttons: Button[]
  selectedButtonIds: string[]
  /**
   * Also called for a button that is already selected, so it must bear a repeat.
   */
  action: (button: Button) => void
  disabled?: boolean
  typographyFont?: TypographyFont
  renderButton?: (button: Button, textColor: string) => ReactNode
  style?: StyleProp<ViewStyle>
}

/**
 * The first case has to come before the second, or a selected disabled cell would look like an
 * enabled one. Unselected cells keep the card's background either way and differ only in text
 * colour.
 */
export function segmentColors(selected: boolean, disabled: boolean, colors: Colors) {
  if (selected && disabled) return { bg: colors.disabled, text: colors.horizontalButtonTextReversed }
  if (selected) return { bg: colors.horizontalButtonSelected, text: colors.textSecondary }
  return { bg: colors.card, text: disabled ? colors.horizontalButtonTextReversed : colors.text }
}

export function BaseButtonGroupHorizontal<Button extends BaseButtonGroupHorizontalType>({
  buttons,
  selectedButtonIds,
  action,
  disabled: groupDisabled = false,
  typographyFont = 'buttonPrimary',
  renderButton,
  style,
}: Props<Button>) {
  const { colors } = useTheme()
  return (
    <BaseView
      role="radiogroup"
      flexDirection="row"
      alignItems="stretch"
      bg={colors.card}
      borderRadius={8}
      p={4}
      style={style}
    >
      {buttons.map(button => {
        const selected = selectedButtonIds.includes(button.id)
        // The group's flag disables every button; a single one can't opt out with disabled: false.
        const disabled = groupDisabled || Boolean(button.disabled)
        const cell = segmentColors(selected, disabled, colors)
        return (
          <BaseView key={button.id} flex={1} borderRadius={6} bg={cell.bg}>
            <TouchableOpacity
              role="radio"
              aria-checked={selected}
              aria-label={button.label}
              testID={`button-${button.id}`}
              disabled={disabled}
              // The text colours don't tell a disabled choice from one that can be made.
              style={{ padding: 10, opacity: disabled && !selected ? 0.4 : 1 }}
              onPress={() => {
                void triggerHaptics({ haptics: 'Light' })
                action(button)
              }}
            >
              {renderButton ? (
                renderButton(button, cell.text)
              ) : (
                <BaseView flexDirection="row" justifyContent="center">
                  {button.icon ? (
                    <>
                      <BaseIcon name={button.icon} size={18} color={cell.text} />
                      <BaseSpacer width={12} />
                    </>
                  ) : null}
                  <BaseText typographyFont={typographyFont} color={cell.text} align="center">
                    {button.label}
                  </BaseText>
                </BaseView>
              )}
            </TouchableOpacity>
          </BaseView>
        )
      })}
    </BaseView>
  )
}
