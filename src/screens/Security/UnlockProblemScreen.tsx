/*
 * Turns the kind of failure into a title and a text for the common recovery screen, and decides
 * whether a reset may be offered there.
 */
import { useI18nContext } from '@/i18n'
import type { UnlockProblem } from '@/security/SecurityState'
import { RecoveryScreen, type RecoveryWays } from './RecoveryScreen'

/**
 * The satisfies clause makes a new UnlockProblem without texts a type error, and as const keeps
 * the literal keys that LL is indexed with.
 */
const TEXTS = {
  'biometrics-cancelled': ['TITLE_ALERT_BIOMETRICS_CANCELLED', 'BD_ALERT_BIOMETRICS_CANCELLED'],
  'biometrics-failed': ['COMMON_OOPS', 'ERROR_SECURITY_ACTION'],
  'key-missing': ['COMMON_OOPS', 'ERROR_SECURITY_ACTION'],
  'keys-unreadable': ['COMMON_OOPS', 'ERROR_SECURITY_ACTION'],
  'storage-failed': ['COMMON_OOPS', 'ERROR_GENERIC_WITH_RETRY_SUBTITLE'],
} as const satisfies Record<UnlockProblem, readonly [string, string]>

interface Props extends RecoveryWays {
  problem: UnlockProblem
}

/** A wallet did not open. */
export function UnlockProblemScreen({ problem, ...ways }: Props) {
  const { LL } = useI18nContext()
  const [title, text] = TEXTS[problem]
  // The reset prop must follow the spread, or ways.reset would win for 'keys-unreadable'.
  return (
    <RecoveryScreen
      {...ways}
      reset={problem === 'keys-unreadable' ? undefined : ways.reset}
      testID="UnlockProblemScreen"
      title={LL[title]()}
      text={LL[text]()}
    />
  )
}
