import { BaseModal } from '@/design/components/BaseModal'
import { UserCreatePasswordScreen } from './UserCreatePasswordScreen'

interface Props {
  isOpen: boolean
  onClose: () => void
  onSuccess: (pin: string) => void
}

export function CreatePasswordModal({ isOpen, onClose, onSuccess }: Props) {
  // The modal reports its end also when its owner has closed it.
  const close = () => {
    if (isOpen) onClose()
  }
  return (
    <BaseModal isOpen={isOpen} onClose={close}>
      <UserCreatePasswordScreen onSuccess={onSuccess} onBack={close} />
    </BaseModal>
  )
}
