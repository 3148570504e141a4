import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'

/** As this phone's users know it. */
export function useCloudName(): string {
  const { LL } = useI18nContext()
  return isIOS() ? LL.ICLOUD() : LL.GOOGLE_DRIVE()
}
