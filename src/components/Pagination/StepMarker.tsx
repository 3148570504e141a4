/*
 * Draws the mark of one step, chosen by its state: the step's number while it is pending, a
 * spinner while it is current, and an icon once it has failed or is done.
 */
import { ActivityIndicator } from 'react-native'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import type { StepState } from './stepState'

type Props = { state: StepState; number: number; trackColor: string; accent: string }

export function StepMarker({ state, number, trackColor, accent }: Props) {
  const { colors } = useTheme()
  switch (state) {
    case 'pending':
      return (
        <BaseView bg={trackColor} borderRadius={100} py={5} px={10}>
          <BaseText typographyFont="bodyBold" color={colors.text}>
            {number}
          </BaseText>
        </BaseView>
      )
    case 'current':
      return (
        <BaseView bg={accent} borderRadius={100} p={5}>
          <ActivityIndicator
            size="small"
            color={colors.textReversed}
            style={{ transform: [{ scale: 0.8 }] }}
          />
        </BaseView>
      )
    // Takes 'failed' and 'done' together. A state added to `StepState` without a case of its own
    // would land here as well and show the check mark, with no type error to tell of it.
    default:
      return (
        <BaseIcon
          name={state === 'failed' ? 'icon-x' : 'icon-check'}
          size={20}
          color={colors.textReversed}
          bg={state === 'failed' ? colors.danger : accent}
        />
      )
  }
}
