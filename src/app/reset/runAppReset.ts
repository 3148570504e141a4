import { runAll } from '@/security/runAll'
import { ERROR_EVENTS } from '@/types'
import { info } from '@/utils/logger'

type Step = () => unknown

export interface AppResetSteps {
  /** What has to go while the wallet still stands: none of it may keep the wallet on the phone. */
  preparations: Step[]
  /** Erases the wallet. */
  resetApplication: () => Promise<void>
  completions: Step[]
}

const PREPARATION_MS = 5000

/** A service that doesn't answer counts as a failed step. */
function withinLimit(step: Step): Step {
  return async () => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const tooLate = new Promise((_, reject) => {
      timer = setTimeout(() => reject(new Error('A step of the reset took too long')), PREPARATION_MS)
    })
    try {
      await Promise.race([step(), tooLate])
    } finally {
      clearTimeout(timer)
    }
  }
}

/** Takes every step, whatever an earlier one did, and then fails with the first failure. */
export async function runAppReset(steps: AppResetSteps): Promise<void> {
  await runAll([...steps.preparations.map(withinLimit), steps.resetApplication, ...steps.completions])
  info(ERROR_EVENTS.SECURITY, 'App Reset Finished')
}
