import type { ApplicationSecurity } from '@/security/ApplicationSecurity'
import type { WalletEncryptionKeyHelper } from '@/security/WalletEncryptionKeyHelper'
import { addDeviceAndAccounts } from '@/store/actions/deviceActions'
import { resetAccountState } from '@/store/slices/accountSlice'
import { resetDeviceState } from '@/store/slices/deviceSlice'
import type { AppDispatch, RootState } from '@/store/types'
import {
  AnalyticsEvent,
  DEVICE_CREATION_ERRORS,
  type Device,
  ERROR_EVENTS,
  SecurityLevelType,
  WALLET_STATUS,
} from '@/types'
import { error as logError, warn } from '@/utils/logger'
import { createDevice, type LocalWalletRequest } from './createDevice'

export interface WalletCreationDependencies {
  security: Pick<ApplicationSecurity, 'getState' | 'migrateOnboarding'>
  keys: Pick<WalletEncryptionKeyHelper, 'init' | 'remove' | 'encryptWallet'>
  store: { dispatch: AppDispatch; getState: () => RootState }
  /** Of the application that the store belongs to. */
  session: number
  track: (event: AnalyticsEvent, properties?: Record<string, unknown>) => void
}

/**
 * Makes the first wallet with its keys, and opens the application to it. If any step fails, nothing stays.
 * Without a PIN, biometrics protect the wallet.
 */
export async function createFirstWallet(
  dependencies: WalletCreationDependencies,
  request: LocalWalletRequest,
  pin?: string,
): Promise<void> {
  const { security, keys, store } = dependencies
  await reported(dependencies, request, 'onboarding', async () => {
    try {
      await keys.init(pin)
      const device = await buildWallet(dependencies, request, WALLET_STATUS.FIRST_TIME_ACCESS, pin)
      // Together, with no wait in between: a wallet that is stored but can't be opened must not come to be.
      store.dispatch(addDeviceAndAccounts(device))
      await security.migrateOnboarding(pin ? SecurityLevelType.SECRET : SecurityLevelType.BIOMETRIC, pin)
    } catch (cause) {
      await discardFirstWallet(dependencies)
      throw cause
    }
  })
}

/** Adds a wallet to those that the user has, under their key. */
export async function addWallet(
  dependencies: WalletCreationDependencies,
  request: LocalWalletRequest,
  pin?: string,
): Promise<void> {
  await reported(dependencies, request, 'management', async () => {
    dependencies.store.dispatch(
      addDeviceAndAccounts(await buildWallet(dependencies, request, WALLET_STATUS.UNLOCKED, pin)),
    )
  })
}

async function buildWallet(
  { security, keys, store, session }: WalletCreationDependencies,
  request: LocalWalletRequest,
  expected: WALLET_STATUS,
  pin: string | undefined,
): Promise<Device> {
  const { devices, accounts } = store.getState()
  const { device, wallet } = await createDevice(request, { devices, accounts: accounts.accounts })
  const encrypted = await keys.encryptWallet(wallet, pin)
  const now = security.getState()
  // Offline, locked or reset meanwhile, the application has left this store: nothing added to it would be kept.
  if (now.session !== session || now.walletStatus !== expected) {
    throw new Error(DEVICE_CREATION_ERRORS.UNKNOWN_ERROR)
  }
  return { ...device, wallet: encrypted }
}

/** Outside of onboarding the key in the keychain is that of a living wallet. */
async function discardFirstWallet({ security, keys, store }: WalletCreationDependencies): Promise<void> {
  if (security.getState().walletStatus !== WALLET_STATUS.FIRST_TIME_ACCESS) return
  store.dispatch(resetAccountState())
  store.dispatch(resetDeviceState())
  await keys
    .remove()
    .catch(() => logError(ERROR_EVENTS.WALLET_CREATION, 'Failed to remove the key of a failed wallet'))
}

async function reported(
  { track }: WalletCreationDependencies,
  { importType }: LocalWalletRequest,
  context: 'onboarding' | 'management',
  create: () => Promise<void>,
): Promise<void> {
  const properties = { type: importType ? 'import' : 'create', signature: 'local', importType }
  const isOnboarding = context === 'onboarding'
  try {
    await create()
  } catch (cause) {
    // Without the failure itself, whose message could quote what was typed.
    warn(ERROR_EVENTS.WALLET_CREATION, 'Failed to create a wallet')
    track(AnalyticsEvent.WALLET_ADD_LOCAL_ERROR)
    if (isOnboarding) track(AnalyticsEvent.ONBOARDING_FAILED, properties)
    throw cause
  }
  track(AnalyticsEvent.WALLET_ADD_LOCAL_SUCCESS)
  track(AnalyticsEvent.WALLET_GENERATION, { context, ...properties })
  if (isOnboarding) track(AnalyticsEvent.ONBOARDING_SUCCESS, properties)
}
