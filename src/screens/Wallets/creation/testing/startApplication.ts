/*
 * Creates a vault on the test phone's platform, sets it online with enrolled biometrics, makes it
 * active and, given a PIN, unlocks it. The store then opens on the handle found in the security
 * state, so those steps have to come first. Tracked events collect in an array that the test gets
 * back.
 */
import { createVault } from '@/security/createVault'
import type { TestPhone } from '@/security/testing/TestPhone'
import { StateStore } from '@/store/StateStore'
import { AppStateType, SecurityLevelType } from '@/types'
import type { WalletCreationDependencies } from '../createWallets'

/** For tests: the real vault and the real store on one phone, joined as the application joins them. */
export async function startApplication(phone: TestPhone, pin?: string) {
  const vault = createVault(phone.platform)
  const security = vault.applicationSecurity
  security.setOnline(true)
  await security.setBiometrics({
    currentSecurityLevel: SecurityLevelType.BIOMETRIC,
    isDeviceEnrolled: true,
    isHardwareAvailable: true,
    accessControl: true,
  })
  await security.setAppState(AppStateType.ACTIVE)
  if (pin) await security.unlock(pin)

  const handle = security.getState().stateStore
  if (!handle) throw new Error('The wallet did not open')
  const state = StateStore.open(handle)
  security.attachStateOwner(state)
  // A security state without a handle leaves the store where it is; one that carries a handle
  // moves it there.
  security.subscribe(({ stateStore }) => stateStore && state.moveTo(stateStore))

  const events: string[] = []
  const dependencies: WalletCreationDependencies = {
    security,
    keys: vault.WalletEncryptionKeyHelper,
    store: state.store,
    session: security.getState().session,
    track: event => events.push(event),
  }
  return { vault, security, state, store: state.store, dependencies, events }
}
