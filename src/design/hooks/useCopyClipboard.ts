import { useCallback } from 'react'
import { triggerImpact } from '@/design/HapticsService'
import { useI18nContext } from '@/i18n'
import { writeClipboard } from '@/platform/clipboard'
import { showSuccessToast } from '@/platform/toast'
import { ERROR_EVENTS } from '@/types'
import { debug } from '@/utils/logger'
import { clipboardForm } from './clipboardForm'

export function useCopyClipboard() {
  const { LL } = useI18nContext()

  /** Resolves to whether the text is on the clipboard. `name` says in the user's language what it is. */
  const onCopyToClipboard = useCallback(
    async (text: string, name: string, showToast = true): Promise<boolean> => {
      try {
        await writeClipboard(clipboardForm(text))
      } catch (error) {
        debug(ERROR_EVENTS.APP, 'Copying failed', error)
        return false
      }
      await triggerImpact({ level: 'Light' })
      if (showToast) {
        // The name given for a link is a whole sentence already.
        const isSentence = name === LL.BROWSER_COPY_LINK_SUCCESS()
        showSuccessToast({ text1: isSentence ? name : LL.NOTIFICATION_COPIED_CLIPBOARD({ name }) })
      }
      return true
    },
    [LL],
  )
  return { onCopyToClipboard }
}
