/*
 * Draws one contact as a card with its alias, a second line and a pencil icon. The second line is
 * the name that useQns gives for the address, or else the address as humanAddress writes it. The
 * card is given no press handler; the row around it in the list has one.
 */
import { memo } from 'react'
import { useQns } from '@/chain/names/useQns'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import type { Contact } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

export const ContactDetailBox = memo(function ContactDetailBox({ contact }: { contact: Contact }) {
  const { colors } = useTheme()
  // An undefined or empty name falls back to the address below, so the second line is not left
  // blank.
  const { name } = useQns({ address: contact.address })
  return (
    <BaseCard testID={`${contact.alias}-contact-box`} style={{ alignItems: 'center' }}>
      <BaseView flex={1} pr={8}>
        <BaseText typographyFont="bodyBold" numberOfLines={1}>
          {contact.alias}
        </BaseText>
        <BaseText typographyFont="smallCaptionRegular" pt={4}>
          {name || AddressUtils.humanAddress(contact.address)}
        </BaseText>
      </BaseView>
      <BaseIcon name="icon-pencil" size={24} color={colors.text} />
    </BaseCard>
  )
})
