/*
 * Shows the inputs in their various states. Name, search and share each have a state of their own,
 * which is lost when the section goes. The address and locked fields have a fixed value and no
 * setter, and the amount field is given neither.
 */
import { useState } from 'react'
import { BaseRange } from '@/design/components/BaseRange'
import { BaseSearchInput } from '@/design/components/BaseSearchInput'
import { BaseText } from '@/design/components/BaseText'
import { BaseTextInput } from '@/design/components/BaseTextInput'
import { BaseView } from '@/design/components/BaseView'
import { Section } from './Section'

export function InputSection() {
  // Also decides on the clear icon: an empty string counts as false, so the icon appears with the
  // first letter typed and goes again when a press on it sets the name to ''.
  const [name, setName] = useState('')
  const [search, setSearch] = useState('')
  const [share, setShare] = useState(40)
  return (
    <Section title="Inputs">
      <BaseTextInput
        label="Name"
        placeholder="My savings"
        value={name}
        setValue={setName}
        rightIcon={name ? 'icon-x' : undefined}
        rightIconLabel="Clear"
        onIconPress={() => setName('')}
        testID="gallery-name"
      />
      <BaseTextInput label="Address" value="0x12" errorMessage="This is no valid address" />
      <BaseTextInput label="Locked" value="Can't be changed" disabled />
      <BaseTextInput placeholder="0.00" rightIcon={<BaseText>QSK</BaseText>} leftIcon="icon-coins" />
      <BaseSearchInput value={search} setValue={setSearch} />
      <BaseView flexDirection="row">
        <BaseRange value={share} onChange={setShare} aria-label="Share" />
      </BaseView>
    </Section>
  )
}
