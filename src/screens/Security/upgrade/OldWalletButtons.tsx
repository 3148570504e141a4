/*
 * Builds a wallet from the development phrase, writes it in the previous storage scheme with or
 * without a PIN, and restarts the application on it. A temporary store supplies state of the shape
 * the application would have saved.
 */
import { DEVNET_PHRASE } from '@/constants/devnet'
import { BaseButton } from '@/design/components/BaseButton'
import { keychain } from '@/platform/keychain'
import { openStore } from '@/platform/keyValueStore'
import { restartApp } from '@/platform/restart'
import { writeOldWallet } from '@/security/upgrade/writeOldWallet'
import { addDeviceAndAccounts } from '@/store/actions/deviceActions'
import { createAppStore } from '@/store/createAppStore'
import { PERSISTED_SLICES, RECORD_MEMBER, SCHEMA_VERSION } from '@/store/persistence/schema'
import { DerivationPath } from '@/types'
import { DeviceUtils } from '@/utils/DeviceUtils'

/**
 * A string, since a number would lose the leading zero.
 */
const PIN = '012345'

/**
 * Without pinCode the wallet is written for biometrics.
 */
async function putOldWallet(pinCode?: string) {
  const words = DEVNET_PHRASE.split(' ')
  const { device, wallet } = await DeviceUtils.generateDeviceForMnemonic(words, 0, 'Old', DerivationPath.QSK)
  const store = createAppStore()
  store.dispatch(addDeviceAndAccounts(device))
  const state = store.getState()
  // Copies the persisted slices by name: ['a', 'b'] would give { a: state.a, b: state.b }. The
  // version record is added beside them below.
  const slices = Object.fromEntries(PERSISTED_SLICES.map(slice => [slice, state[slice]]))
  await writeOldWallet(
    { keychain, openStore },
    {
      pinCode,
      wallets: [{ device, secret: wallet }],
      slices: { ...slices, [RECORD_MEMBER]: { version: SCHEMA_VERSION, rehydrated: true } },
    },
  )
  // Comes after the awaited write, so that the new start finds the complete wallet.
  await restartApp()
}

/** For development: leaves the phone as the previous storage scheme would, and starts on it. */
export function OldWalletButtons() {
  return (
    <>
      <BaseButton testID="old-with-pin" title={`Old wallet, PIN ${PIN}`} action={() => putOldWallet(PIN)} />
      <BaseButton testID="old-with-biometrics" title="Old wallet, biometrics" action={() => putOldWallet()} />
    </>
  )
}
