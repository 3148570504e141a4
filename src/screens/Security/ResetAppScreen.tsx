/*
 * Offers the reset from within the running application: it explains the consequences and hands the
 * action taken from `AppResetContext` to the confirmation.
 */
import { Layout } from '@/components/Layout/Layout'
import { useAppResetAction } from '@/components/Security/AppResetContext'
import { ResetConfirmation } from '@/components/Security/ResetConfirmation'
import { ResetExplanation } from '@/components/Security/ResetExplanation'

export function ResetAppScreen() {
  const reset = useAppResetAction()
  return (
    <Layout
      safeAreaTestID="ResetAppScreen"
      body={<ResetExplanation />}
      footer={<ResetConfirmation onReset={reset} />}
    />
  )
}
