/*
 * Lets the user pick the unlock method in steps that must follow one another. A press on a method
 * that may be enabled is remembered and opens the backup warning; confirming that hands the
 * remembered button to the hook, which can open the PIN prompt; the PIN entered there goes to
 * `upgradeSecurity`, whose callback closes the prompt.
 */
import { useState } from 'react'
import { RequireUserPassword } from '@/components/Security/RequireUserPassword'
import { BaseButtonGroupHorizontal } from '@/design/components/BaseButtonGroupHorizontal'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useDisclosure } from '@/design/hooks/useDisclosure'
import { useI18nContext } from '@/i18n'
import { BackupWarningBottomSheet } from './BackupWarningBottomSheet'
import { type SecurityButton, useSecurityButtons } from './useSecurityButtons'
import { useSecurityUpgrade } from './useSecurityUpgrade'

/**
 * In milliseconds. The prompt is closed from a timer, so after the callback of the upgrade has
 * returned.
 */
const CLOSE_DELAY = 10

/** Shows the unlock method, and moves from the PIN to biometrics. */
export function EnableBiometrics() {
  const { LL } = useI18nContext()
  const warning = useBottomSheetModal()
  const prompt = useDisclosure()
  // Bridges the time between the press and the confirmation, since the warning sheet doesn't know
  // which button led to it.
  const [pressed, setPressed] = useState<SecurityButton>()
  const upgradeSecurity = useSecurityUpgrade()
  // Receives the opener of the prompt, so the hook can ask for the PIN while the prompt itself is
  // drawn below.
  const { securityButtons, canEnable, shouldCallRequireBiometricsAndEnableIt } = useSecurityButtons(
    prompt.onOpen,
  )

  const selectMethod = (button: SecurityButton) => {
    // A refused button changes nothing: no warning opens and the earlier choice stays.
    if (!canEnable(button)) return
    setPressed(button)
    warning.onOpen()
  }

  return (
    <BaseView gap={8}>
      <BaseText typographyFont="bodySemiBold">{LL.SB_SECURITY_METHOD()}</BaseText>
      <BaseText typographyFont="captionRegular">{LL.BD_SECURITY_METHOD()}</BaseText>
      <BaseButtonGroupHorizontal
        buttons={securityButtons.buttons}
        selectedButtonIds={[securityButtons.currentSecurity]}
        action={selectMethod}
      />
      <RequireUserPassword
        isOpen={prompt.isOpen}
        onClose={prompt.onClose}
        onSuccess={pin => upgradeSecurity(pin, () => setTimeout(prompt.onClose, CLOSE_DELAY))}
      />
      <BackupWarningBottomSheet
        ref={warning.ref}
        isUpgradeSecurity
        onClose={warning.onClose}
        onConfirm={() => {
          // Undefined until a method has been chosen, in which case there is nothing to enable.
          if (pressed) shouldCallRequireBiometricsAndEnableIt(pressed)
        }}
      />
    </BaseView>
  )
}
