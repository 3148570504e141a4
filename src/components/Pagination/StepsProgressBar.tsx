/*
 * Draws a thin bar filled as far as the current step, with a mark and a caption for each step.
 * `currentStep` drives both: `stepFill` turns it into the width of the fill, `stepState` into a
 * state for each step, which then picks the mark, the colour and the text. An error changes only
 * the step at `currentStep` and leaves the fill as it is.
 */
import { StyleSheet, View } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { StepMarker } from './StepMarker'
import { stepFill, stepState } from './stepState'

export type ProgressStep = {
  /** Fill of the bar while this step runs. */
  progressPercentage: number
  isNextText: string
  isActiveText: string
  isDoneText: string
}

type Props = {
  steps: readonly ProgressStep[]
  /** Past the last step everything is done. */
  currentStep: number
  isCurrentStepError: boolean
}

export function StepsProgressBar({ steps, currentStep, isCurrentStepError }: Props) {
  const { colors, isDark } = useTheme()
  const trackColor = isDark ? COLORS.DARK_PURPLE_DISABLED : COLORS.WHITE
  // The dark theme's primary colour is that of its cards: nobody would see the progress.
  const accent = colors.button
  // A percentage of 0 gives a full bar, just as a step past the last one does, so a step that
  // should show little progress needs a value above 0.
  const fill = stepFill(steps, currentStep)
  return (
    <BaseView w={100} mt={20} bg={trackColor} borderRadius={8} style={{ height: 2 }}>
      <View
        role="progressbar"
        aria-valuenow={fill}
        style={{ width: `${fill}%`, height: '100%', borderRadius: 8, backgroundColor: accent }}
      />
      <View style={styles.steps}>
        {steps.map((step, index) => {
          // With `currentStep` 1 of three steps, step 0 is done, step 1 is current or failed, and
          // step 2 is pending.
          const state = stepState(index, currentStep, isCurrentStepError)
          // A current and a failed step both show `isActiveText`; the icon and the danger colour
          // tell them apart.
          const texts = { pending: step.isNextText, done: step.isDoneText }
          const color = { pending: colors.text, failed: colors.danger }
          // The active text is the key, so it has to differ from step to step.
          return (
            <BaseView key={step.isActiveText} alignItems="center">
              <StepMarker state={state} number={index + 1} trackColor={trackColor} accent={accent} />
              <BaseText
                typographyFont={state === 'pending' ? 'body' : 'bodyBold'}
                color={state === 'pending' || state === 'failed' ? color[state] : accent}
                pt={8}
              >
                {state === 'pending' || state === 'done' ? texts[state] : step.isActiveText}
              </BaseText>
            </BaseView>
          )
        })}
      </View>
    </BaseView>
  )
}

/**
 * Positioned absolutely, the row adds nothing to the bar's height of 2. Its lower edge starts at
 * the middle of the bar and is then moved down by 40, so the surroundings must leave room for the
 * captions.
 */
const styles = StyleSheet.create({
  steps: {
    position: 'absolute',
    bottom: '50%',
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-around',
    transform: [{ translateY: 40 }],
  },
})
