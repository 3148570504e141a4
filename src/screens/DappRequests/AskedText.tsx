import { useMemo } from 'react'
import { BaseText } from '@/design/components/BaseText'
import { textParts } from '@/utils/textParts'
import { visibleText } from '@/utils/visibleText'

/** A text that is to be signed, as entries of a list. */
export const useAskedText = (text: string): string[] => useMemo(() => textParts(visibleText(text)), [text])

/** One of them. The line break at its end is the list's own. */
export const AskedText = ({ part, testID }: { part: string; testID?: string }) => (
  <BaseText typographyFont="body" testID={testID}>
    {part.replace(/\n$/, '') || ' '}
  </BaseText>
)
