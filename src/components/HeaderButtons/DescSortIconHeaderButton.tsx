/*
 * Presets the glyph and test id; the label and action come from the caller.
 */
import { HeaderGlyphButton } from './HeaderGlyphButton'
import type { HeaderButtonProps } from './HeaderIconButton'

export function DescSortIconHeaderButton({ testID = 'DescSort-HeaderIcon', ...rest }: HeaderButtonProps) {
  return <HeaderGlyphButton icon="icon-sort-desc" testID={testID} {...rest} />
}
