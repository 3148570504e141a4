/*
 * Shows the small inputs with just enough state to make them respond. The checkbox and the feature
 * switch share `isOn`, so changing one changes the other. The search bar is controlled by `text`;
 * the remaining handlers do nothing.
 */
import { useState } from 'react'
import { Section } from '@/design/gallery/Section'
import { AnimatedSearchBar } from '../Inputs/AnimatedSearchBar'
import { ChangeLanguage } from '../Inputs/ChangeLanguage'
import { CheckBoxWithText } from '../Inputs/CheckBoxWithText'
import { EnableFeature } from '../Inputs/EnableFeature'
import { PressableIcon } from '../Inputs/PressableIcon'
import { PressableWithUnderline } from '../Inputs/PressableWithUnderline'

const nothing = () => undefined
/**
 * Wraps each label in an object, the shape passed as `data`: '1D' becomes `{ label: '1D' }`.
 */
const frames = ['1D', '1W', '1M', '1Y', 'ALL'].map(label => ({ label }))

export function InputSection() {
  const [isOn, setIsOn] = useState(false)
  // Has to follow `onTextChange`, or the value handed back to the search bar would stay empty.
  const [text, setText] = useState('')
  return (
    <Section title="Small inputs">
      <ChangeLanguage language="en" onPress={nothing} />
      <CheckBoxWithText
        text="I have written these words down, in order, on paper that I will not lose."
        isChecked={isOn}
        checkAction={setIsOn}
        checkboxTestID="gallery-checkbox"
      />
      <EnableFeature title="Crash reports" subtitle="Without names" value={isOn} onValueChange={setIsOn} />
      <PressableIcon title="icon-plus" size={24} action={nothing} p={8} aria-label="Add" />
      <PressableWithUnderline data={frames} onPress={nothing} />
      <AnimatedSearchBar
        testID="gallery-search"
        placeholder="Search tokens"
        value={text}
        onTextChange={setText}
        iconName="icon-plus"
        onIconPress={nothing}
      />
    </Section>
  )
}
