/*
 * Draws the plus glyph as a header button, with a test id that callers may replace.
 */
import { HeaderGlyphButton } from './HeaderGlyphButton'
import type { HeaderButtonProps } from './HeaderIconButton'

export function PlusIconHeaderButton({ testID = 'Plus-HeaderIcon', ...rest }: HeaderButtonProps) {
  return <HeaderGlyphButton icon="icon-plus" testID={testID} {...rest} />
}
