/*
 * Stacks a heading, its explanation and whatever control is passed as children, so that settings
 * screens share the same type styles and spacing; without children the two texts stand alone.
 */
import type { ReactNode } from 'react'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'

type Props = { title: string; description: string; children?: ReactNode }

/** A heading, a line that explains it, and the control. */
export function SettingsSection({ title, description, children }: Props) {
  return (
    <BaseView>
      <BaseText typographyFont="bodyMedium" role="heading">
        {title}
      </BaseText>
      <BaseText typographyFont="captionRegular" pt={8} pb={16}>
        {description}
      </BaseText>
      {children}
    </BaseView>
  )
}
