import { HeaderGlyphButton } from './HeaderGlyphButton'
import type { HeaderButtonProps } from './HeaderIconButton'

export function ReorderIconHeaderButton({ testID = 'Reorder-HeaderIcon', ...rest }: HeaderButtonProps) {
  return <HeaderGlyphButton icon="icon-list-end" aria-label="Reorder" testID={testID} {...rest} />
}
