import type { TranslationFunctions } from '@/i18n'
import type { Network } from '@/types'
import { URIUtils } from '@/utils/URIUtils'

/** The error text of a node's address, empty while it is fit. `others` are the custom nodes but for this one. */
export function nodeUrlError(url: string, others: readonly Network[], LL: TranslationFunctions): string {
  if (!url) return LL.ERROR_ENTER_VALID_URL()
  if (!URIUtils.isAllowed(url)) return LL.ERROR_URL_NOT_VALID()
  return others.some(({ currentUrl }) => currentUrl === url) ? LL.ERROR_URL_ALREADY_USED() : ''
}
