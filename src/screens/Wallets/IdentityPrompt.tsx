import { RequireUserPassword } from '@/components/Security/RequireUserPassword'
import type { useCheckIdentity } from '@/components/Security/useCheckIdentity'

type Props = { check: ReturnType<typeof useCheckIdentity> }

/** Asks for the PIN when the check wants it. */
export const IdentityPrompt = ({ check }: Props) => (
  <RequireUserPassword
    isOpen={check.isPasswordPromptOpen}
    onClose={check.handleClosePasswordModal}
    onSuccess={check.onPasswordSuccess}
  />
)
