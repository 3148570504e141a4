/*
 * Draws the list glyph as a header button with a translated label, which an aria-label from the
 * caller replaces.
 */
import { useI18nContext } from '@/i18n'
import { HeaderGlyphButton } from './HeaderGlyphButton'
import type { HeaderButtonProps } from './HeaderIconButton'

export function ReorderIconHeaderButton({ testID = 'Reorder-HeaderIcon', ...rest }: HeaderButtonProps) {
  const { LL } = useI18nContext()
  return (
    <HeaderGlyphButton icon="icon-list-end" aria-label={LL.COMMON_BTN_REORDER()} testID={testID} {...rest} />
  )
}
