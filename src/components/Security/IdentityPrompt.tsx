import type { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { RequireUserPassword } from './RequireUserPassword'

type Check = ReturnType<typeof useCheckIdentity>

/** What `useTransactionScreen` gives is a check too. */
type Props = { check: Pick<Check, 'isPasswordPromptOpen' | 'handleClosePasswordModal' | 'onPasswordSuccess'> }

/** Asks for the PIN when the check wants it. */
export const IdentityPrompt = ({ check }: Props) => (
  <RequireUserPassword
    isOpen={check.isPasswordPromptOpen}
    onClose={check.handleClosePasswordModal}
    onSuccess={check.onPasswordSuccess}
  />
)
