import { BaseModal } from '@/design/components/BaseModal'
import { LOCKSCREEN_SCENARIO } from '@/types'
import { LockScreen } from './LockScreen'

interface Props {
  isOpen: boolean
  onClose: () => void
  onSuccess: (pin: string) => void
  scenario?: LOCKSCREEN_SCENARIO
  isValidatePassword?: boolean
}

export function RequireUserPassword({
  isOpen,
  onClose,
  onSuccess,
  scenario = LOCKSCREEN_SCENARIO.UNLOCK_WALLET,
  isValidatePassword = true,
}: Props) {
  // The modal reports its end also after a success, which is no cancel; and a PIN check that outlives the
  // user's cancel must not start the operation.
  const close = () => {
    if (isOpen) onClose()
  }
  const succeed = (pin: string) => {
    if (isOpen) onSuccess(pin)
  }
  return (
    <BaseModal isOpen={isOpen} onClose={close}>
      <LockScreen
        onSuccess={succeed}
        onBack={close}
        scenario={scenario}
        isValidatePassword={isValidatePassword}
      />
    </BaseModal>
  )
}
