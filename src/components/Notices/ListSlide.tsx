/*
 * Draws one slide of a carousel: an icon, a centred title and a text.
 */
import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'

type Props = { item: { icon: ReactNode; title: string; text: string } }

export function ListSlide({ item }: Props) {
  // A slide is exactly as wide as the window, and the hook renders it again when that width
  // changes, as on rotation.
  const { width } = useWindowDimensions()
  return (
    <BaseView alignItems="center" pt={80} style={{ width }}>
      {item.icon}
      <BaseView px={20} pt={24}>
        <BaseText typographyFont="subTitleBold" align="center">
          {item.title}
        </BaseText>
        <BaseText typographyFont="body" pt={8}>
          {item.text}
        </BaseText>
      </BaseView>
    </BaseView>
  )
}
