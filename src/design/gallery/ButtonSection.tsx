/*
 * Shows the buttons and button-like controls of the design system in one gallery section, across
 * their variants, sizes and states. The controls that carry a choice are live: each reads its
 * value from local state and writes the new one back through its handler, so a press visibly moves
 * the selection. The plain buttons share an action without effect.
 */
import { useState } from 'react'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseButtonGroupHorizontal } from '@/design/components/BaseButtonGroupHorizontal'
import { BaseChip } from '@/design/components/BaseChip'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseRadioGroup } from '@/design/components/BaseRadioGroup'
import { BaseSwitch } from '@/design/components/BaseSwitch'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { Section } from './Section'

/**
 * Defined once outside the component, so the buttons receive the same function on every render.
 */
const nothing = () => undefined

/**
 * The `id` is what the state stores, so ids must differ within a list. The disabled entry shows
 * that state beside the enabled ones.
 */
const periods = [
  { id: 'day', label: 'Day' },
  { id: 'week', label: 'Week' },
  { id: 'year', label: 'Year', disabled: true },
]
/**
 * The initial `speed` has to be one of these ids, or no radio button would be selected at first.
 */
const speeds = [
  { id: 'slow', label: 'Regular' },
  { id: 'fast', label: 'Fast' },
  { id: 'off', label: 'Not available', disabled: true },
]

export function ButtonSection() {
  // The icon in the solid button is coloured here by hand with `colors.background`, the same
  // colour that `buttonColors` picks for a solid button's label. The two have to be kept alike.
  const { colors } = useTheme()
  // Holds one id, although the button group takes a list of selected ones. Wrapping it in an array
  // below makes the choice exclusive: picking 'Week' stores 'week', and the list becomes ['week'],
  // with 'day' gone from it.
  const [period, setPeriod] = useState('day')
  const [speed, setSpeed] = useState('fast')
  const [isOn, setIsOn] = useState(true)
  // Chips have no ids: the label serves as text, React key and stored value at once, so the labels
  // in the list below must differ from each other.
  const [chip, setChip] = useState('All')
  // The word beside the switch is a separate text, so the switch repeats it as `aria-label`;
  // without that, a screen reader would have no name for it. The row of small buttons uses
  // `size="md"` for the link and ghost variants to set them beside the medium solid one.
  return (
    <Section title="Buttons">
      <BaseButton title="Send" action={nothing} />
      <BaseButton title="Disabled" action={nothing} disabled />
      <BaseButton title="Loading" action={nothing} isLoading />
      <BaseButton title="Receive" variant="outline" action={nothing} />
      <BaseView flexDirection="row" gap={12}>
        <BaseButton title="Small" size="sm" action={nothing} />
        <BaseButton title="Medium" size="md" action={nothing} />
        <BaseButton title="Link" variant="link" size="md" action={nothing} />
        <BaseButton title="Ghost" variant="ghost" size="md" action={nothing} />
      </BaseView>
      <BaseButton
        title="With an icon"
        action={nothing}
        leftIcon={
          <BaseIcon name="icon-plus" size={18} color={colors.background} style={{ marginRight: 8 }} />
        }
      />
      <BaseTouchable title="A touchable text" underlined action={nothing} />
      <BaseTouchableBox action={nothing}>
        <BaseIcon name="icon-wallet" color={colors.text} />
        <BaseText flex={1} px={12}>
          A touchable box
        </BaseText>
        <BaseIcon name="icon-chevron-right" color={colors.text} />
      </BaseTouchableBox>
      <BaseButtonGroupHorizontal
        buttons={periods}
        selectedButtonIds={[period]}
        action={({ id }) => setPeriod(id)}
      />
      <BaseView flexDirection="row" gap={8}>
        {['All', 'Sent', 'Received'].map(label => (
          <BaseChip key={label} label={label} active={chip === label} onPress={() => setChip(label)} />
        ))}
      </BaseView>
      <BaseView flexDirection="row" justifyContent="space-between">
        <BaseText>Notifications</BaseText>
        <BaseSwitch value={isOn} onValueChange={setIsOn} aria-label="Notifications" />
      </BaseView>
      <BaseRadioGroup buttons={speeds} selectedId={speed} action={({ id }) => setSpeed(id)} />
    </Section>
  )
}
