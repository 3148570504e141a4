/*
 * Draws one line for each typography style listed, showing the style's own name and a number, so
 * that letters and digits can both be judged.
 */
import { BaseText } from '@/design/components/BaseText'
import type { TypographyFont } from '@/design/theme/typography'
import { Section } from './Section'

/**
 * The type rejects an unknown name but doesn't notice a missing one: a new style has to be added
 * by hand. Names are also the keys, so none may appear twice.
 */
const samples: TypographyFont[] = [
  'hugeTitle',
  'largeTitle',
  'biggerTitle',
  'title',
  'subTitleSemiBold',
  'subSubTitleMedium',
  'body',
  'bodyMedium',
  'captionMedium',
  'smallCaptionMedium',
  'titleAccent',
  'bodyAccent',
]

export function TextSection() {
  return (
    <Section title="Text">
      {samples.map(font => (
        <BaseText key={font} typographyFont={font} numberOfLines={1}>
          {font} 1,234.56
        </BaseText>
      ))}
    </Section>
  )
}
