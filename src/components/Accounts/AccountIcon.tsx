/*
 * Wraps GlyphonAddressIcon in a plain View; without a size, the default of 50 in there applies.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { GlyphonAddressIcon } from './GlyphonAddressIcon'

type Props = { address: string; size?: number }

export const AccountIcon = memo(function AccountIcon({ address, size }: Props) {
  return (
    <View>
      <GlyphonAddressIcon address={address} size={size} />
    </View>
  )
})
