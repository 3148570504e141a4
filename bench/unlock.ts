/*
 * Times unlocking with a PIN against the key derivation alone and reports the ratio of the two
 * medians, which depends less on the machine's speed than milliseconds do. A vault on a test phone
 * is first put under the PIN by migrateOnboarding. Each round then times one derivation, locks the
 * vault and times one unlock, so a slow spell of the machine tends to hit both.
 */
import { NO_BIOMETRICS } from '@/security/biometricRecord'
import { createVault } from '@/security/createVault'
import { encodeRootEntry, ROOT_ENTRY } from '@/security/rootEntry'
import { TestPhone } from '@/security/testing/TestPhone'
import { AppStateType, SecurityLevelType } from '@/types'
import { CryptoUtils } from '@/utils/CryptoUtils'
import { HexUtils } from '@/utils/HexUtils'
import { median } from './median'
import type { Row } from './Row'

const PIN = '123456'
const RUNS = 25

async function time(work: () => Promise<unknown>): Promise<number> {
  const start = performance.now()
  await work()
  return performance.now() - start
}

/** Unlocking with a PIN, as a multiple of the bare key derivation that it can't do without. */
export async function benchUnlock(): Promise<Row> {
  const { applicationSecurity } = createVault(new TestPhone().platform)
  await applicationSecurity.setBiometrics(NO_BIOMETRICS)
  await applicationSecurity.setAppState(AppStateType.ACTIVE)
  const { stateStore } = applicationSecurity.getState()
  // Takes the place of the app's state. Only flush does anything: it writes a tiny root entry
  // under the key read above, so that handling the state adds little to the unlock.
  applicationSecurity.attachStateOwner({
    save: () => {},
    flush: () =>
      stateStore?.instance.set(ROOT_ENTRY, encodeRootEntry({ devices: [] }, stateStore.encryptionKey)),
    stop: () => {},
    clear: () => {},
    close: () => {},
  })
  await applicationSecurity.migrateOnboarding(SecurityLevelType.SECRET, PIN, () => {})

  const salt = HexUtils.generateRandom(256)
  const derivations: number[] = []
  const unlocks: number[] = []
  for (let run = 0; run < RUNS; run++) {
    derivations.push(await time(() => CryptoUtils.encrypt('', PIN, salt, new Uint8Array(16))))
    // Locking stays outside the timed part, as does the pause after it.
    applicationSecurity.lockApplication()
    // The vault looks at its stores again before it takes a PIN.
    await new Promise(resolve => setTimeout(resolve, 5))
    unlocks.push(await time(() => applicationSecurity.unlock(PIN)))
  }
  // With medians of 100 ms for the derivation and 130 ms for the unlock the ratio is 1.3, which is
  // still within the budget.
  return {
    name: 'Unlock / its bare key derivation',
    measured: median(unlocks) / median(derivations),
    budget: 1.3,
  }
}
