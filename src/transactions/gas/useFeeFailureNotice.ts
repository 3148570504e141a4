import { useEffect } from 'react'
import { useI18nContext } from '@/i18n'
import { showErrorToast } from '@/platform/toast'

/** Says once why no fee appears, however often the estimate is tried again, and until one does. */
export function useFeeFailureNotice(hasFailed: boolean) {
  const { LL } = useI18nContext()
  // biome-ignore lint/correctness/useExhaustiveDependencies: another language is no other failure
  useEffect(() => {
    if (!hasFailed) return
    return showErrorToast({ text1: LL.ERROR(), text2: LL.ERROR_FEES_CALCULATION() })
  }, [hasFailed])
}
