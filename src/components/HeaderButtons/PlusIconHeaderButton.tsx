import { useI18nContext } from '@/i18n'
import { HeaderGlyphButton } from './HeaderGlyphButton'
import type { HeaderButtonProps } from './HeaderIconButton'

export function PlusIconHeaderButton({ testID = 'Plus-HeaderIcon', ...rest }: HeaderButtonProps) {
  const { LL } = useI18nContext()
  return <HeaderGlyphButton icon="icon-plus" aria-label={LL.COMMON_BTN_ADD()} testID={testID} {...rest} />
}
