/*
 * Decides how authentication on the simulated phone ends: by the preset answer or, for "ask", by a
 * dialog. Success returns nothing; the other outcomes throw an AuthenticationFailure with a reason
 * and a code like the platform's.
 */
import { AuthenticationFailure } from '../authenticationFailure'
import { type BiometricAnswer, browserDevice } from './device'
import { showDialog } from './dialog'

type Outcome = Exclude<BiometricAnswer, 'ask'>

const BUTTONS: [Outcome, string][] = [
  ['accept', 'Accept'],
  ['cancel', 'Cancel'],
  ['too-many-attempts', 'Fail too often'],
]

function ask(title: string): Promise<Outcome> {
  return new Promise(resolve => {
    showDialog({
      testId: 'phone-biometric-prompt',
      title,
      buttons: BUTTONS.map(([outcome, text]) => ({
        text,
        testId: `phone-biometric-${outcome}`,
        onPress: () => resolve(outcome),
      })),
      // Without this a dismissed dialog would leave the caller waiting forever.
      onDismiss: () => resolve('cancel'),
    })
  })
}

/** Passes when the owner of the simulated phone proves to be there, and throws a typed failure otherwise. */
export async function authenticate(title: string, { acceptsPasscode }: { acceptsPasscode: boolean }) {
  const hasBiometric = browserDevice.biometric !== 'none'
  // A passcode counts only if the caller accepts it: with no biometric, a passcode set and
  // acceptsPasscode false, this fails before a prompt is counted or drawn.
  if (!hasBiometric && !(acceptsPasscode && browserDevice.hasPasscode)) {
    throw new AuthenticationFailure('unavailable', 'not_enrolled')
  }
  browserDevice.biometricPrompts += 1
  const answer = browserDevice.biometricAnswer
  const outcome = answer === 'ask' ? await ask(title) : answer
  switch (outcome) {
    case 'accept':
      return
    case 'cancel':
      throw new AuthenticationFailure('cancelled', 'user_cancel')
    case 'too-many-attempts':
      throw new AuthenticationFailure('too-many-attempts', 'lockout')
    case 'unavailable':
      throw new AuthenticationFailure('unavailable', 'not_available')
  }
}
