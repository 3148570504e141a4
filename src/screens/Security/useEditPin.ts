import { useRef, useState } from 'react'
import { useDisclosure } from '@/design/hooks/useDisclosure'
import { useWalletSecurity } from '@/security/useWalletSecurity'
import { LOCKSCREEN_SCENARIO } from '@/types'
import { useSecurityUpdate } from './useSecurityUpdate'

const { EDIT_OLD_PIN, EDIT_NEW_PIN } = LOCKSCREEN_SCENARIO

/** Leads the PIN prompt through a change: the old PIN, then the new one. */
export function useEditPin() {
  const { isWalletSecurityBiometrics } = useWalletSecurity()
  const updateSecurity = useSecurityUpdate()
  const prompt = useDisclosure()
  const [lockScreenScenario, setLockScreenScenario] = useState(EDIT_OLD_PIN)
  const oldPin = useRef('')

  const onEditPinPress = () => {
    if (isWalletSecurityBiometrics) return
    // Not when the prompt closes: it is still on its way out then, and would show the first step again.
    setLockScreenScenario(EDIT_OLD_PIN)
    prompt.onOpen()
  }
  const closeEditPinPrompt = () => {
    oldPin.current = ''
    prompt.onClose()
  }
  const onPinSuccess = async (pin: string) => {
    if (!pin) return
    if (lockScreenScenario === EDIT_OLD_PIN) {
      oldPin.current = pin
      setLockScreenScenario(EDIT_NEW_PIN)
    } else if (pin === oldPin.current) {
      oldPin.current = ''
      setLockScreenScenario(EDIT_OLD_PIN)
    } else {
      await updateSecurity(oldPin.current, pin)
      closeEditPinPrompt()
    }
  }

  return {
    onEditPinPress,
    isEditPinPromptOpen: prompt.isOpen,
    closeEditPinPrompt,
    onPinSuccess,
    lockScreenScenario,
    isValidatePassword: lockScreenScenario === EDIT_OLD_PIN,
  }
}
