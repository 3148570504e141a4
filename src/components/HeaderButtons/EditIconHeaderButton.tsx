/*
 * Presets the edit glyph with a translated label, which the caller's props can replace as they are
 * spread last.
 */
import { useI18nContext } from '@/i18n'
import { HeaderGlyphButton } from './HeaderGlyphButton'
import type { HeaderButtonProps } from './HeaderIconButton'

export function EditIconHeaderButton({ testID = 'Edit-HeaderIcon', ...rest }: HeaderButtonProps) {
  const { LL } = useI18nContext()
  return <HeaderGlyphButton icon="icon-editBox" aria-label={LL.COMMON_BTN_EDIT()} testID={testID} {...rest} />
}
