/*
 * Shows a contact as a card: the alias, and below it the resolved name, or the full address while
 * there is no name. A press hands the whole contact to the caller.
 */
import { memo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useQns } from '@/chain/names/useQns'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { Contact } from '@/types'

type Props = {
  contact: Contact
  /**
   * When absent, the card gets undefined instead of a function that does nothing, so it can tell
   * that there is nothing to press.
   */
  onPress?: (contact: Contact) => void
  selected?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

export const ContactCard = memo(function ContactCard({ contact, onPress, selected, containerStyle }: Props) {
  const { name } = useQns({ address: contact.address })
  return (
    <BaseCard
      testID={`${contact.alias}-contact-box`}
      selected={selected}
      containerStyle={containerStyle}
      onPress={onPress && (() => onPress(contact))}
    >
      <BaseView flexShrink={1}>
        <BaseText typographyFont="button" numberOfLines={1}>
          {contact.alias}
        </BaseText>
        <BaseText typographyFont="smallCaptionRegular" pt={4}>
          {name || contact.address}
        </BaseText>
      </BaseView>
    </BaseCard>
  )
})
