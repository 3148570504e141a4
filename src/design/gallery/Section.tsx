/*
 * Frames one group of the gallery, with a heading above its children and the same gap between them
 * all.
 */
import type { ReactNode } from 'react'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'

type Props = { title: string; children: ReactNode }

/**
 * The title is part of the testID, so "Cards" gives gallery-Cards and a new title changes it.
 */
export function Section({ title, children }: Props) {
  return (
    <BaseView gap={12} testID={`gallery-${title}`}>
      <BaseText typographyFont="subTitleBold" role="heading">
        {title}
      </BaseText>
      {children}
    </BaseView>
  )
}
