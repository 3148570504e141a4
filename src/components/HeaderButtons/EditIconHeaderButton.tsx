import { HeaderGlyphButton } from './HeaderGlyphButton'
import type { HeaderButtonProps } from './HeaderIconButton'

export function EditIconHeaderButton({ testID = 'Edit-HeaderIcon', ...rest }: HeaderButtonProps) {
  return <HeaderGlyphButton icon="icon-editBox" aria-label="Edit" testID={testID} {...rest} />
}
