/*
 * Guards the reset behind a tick box and follows it to its end. The tick enables the button, the
 * button runs `onReset`, and `progress` decides between the loading state and the error line.
 * After a failure the tick stays, so the user can press again at once.
 */
import { useState } from 'react'
import { CheckBoxWithText } from '@/components/Inputs/CheckBoxWithText'
import { AlertInline } from '@/components/Notices/AlertInline'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import type { AppReset } from './AppResetContext'

/** The last step before everything is erased: a tick box, and a button that waits for the reset. */
export function ResetConfirmation({ onReset }: { onReset: AppReset }) {
  const { LL, toUpper } = useI18nContext()
  const [isAware, setIsAware] = useState(false)
  const [progress, setProgress] = useState<'idle' | 'running' | 'failed'>('idle')

  const reset = async () => {
    // A second press during a running reset must not start another one.
    if (progress === 'running') return
    setProgress('running')
    try {
      // Only an explicit `false` means failure: a reset that resolves with `undefined` counts as
      // done.
      const isDone = (await onReset()) !== false
      setProgress(isDone ? 'idle' : 'failed')
    } catch (cause) {
      // A thrown error ends like a `false`, but is logged as well; without this catch the button
      // would stay in its loading state.
      error(ERROR_EVENTS.SECURITY, 'The reset failed', cause)
      setProgress('failed')
    }
  }

  return (
    <BaseView w={100} alignItems="center">
      {progress === 'failed' ? <AlertInline message={LL.ERROR_GENERIC_OPERATION()} status="error" /> : null}
      <CheckBoxWithText
        testID="reset-app-checkbox"
        text={LL.BTN_RESET_APP_CHECKBOX()}
        isChecked={isAware}
        checkAction={setIsAware}
      />
      <BaseButton
        w={100}
        testID="reset-app-button"
        title={toUpper(LL.BTN_RESET_APP())}
        haptics="Warning"
        disabled={!isAware}
        isLoading={progress === 'running'}
        action={reset}
      />
    </BaseView>
  )
}
