import Slider from '@react-native-community/slider'
import { View } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'
import { BaseView } from './BaseView'

type Props = {
  value: number
  onChange: (value: number) => void
  marks?: number[]
  /** Scales the marks only: the slider always runs from 0 to 100. */
  maximumValue?: number
  testID?: string
  'aria-label'?: string
}

const QUARTERS = [0, 25, 50, 75, 100]

/** Where the marks stand, in per cent; none at the two ends. */
export const tickPositions = (marks: number[], maximumValue: number) =>
  marks.map(mark => (mark / maximumValue) * 100).filter(position => position !== 0 && position !== 100)

export function BaseRange({
  value,
  onChange,
  marks = QUARTERS,
  maximumValue = 100,
  testID,
  'aria-label': label,
}: Props) {
  const { colors, isDark } = useTheme()
  // The dark theme's primary colour is the ground of its cards.
  const color = isDark ? colors.secondary : colors.primary
  return (
    <BaseView flex={1} flexDirection="row" py={20} testID={testID}>
      {tickPositions(marks, maximumValue).map(position => (
        <View
          key={position}
          style={{
            position: 'absolute',
            left: `${position}%`,
            width: 1,
            height: 10,
            backgroundColor: color,
          }}
        />
      ))}
      <Slider
        aria-label={label}
        aria-valuenow={value}
        style={{ width: '100%' }}
        minimumValue={0}
        maximumValue={100}
        step={1}
        value={value}
        onValueChange={onChange}
        minimumTrackTintColor={color}
        maximumTrackTintColor={color}
        thumbTintColor={color}
        tapToSeek
      />
    </BaseView>
  )
}
