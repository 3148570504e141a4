import type { ApplicationSecurity, SealWallet } from '@/security/ApplicationSecurity'
import type { WalletEncryptionKeyHelper } from '@/security/WalletEncryptionKeyHelper'
import { addDeviceAndAccounts } from '@/store/actions/deviceActions'
import type { AppDispatch, RootState } from '@/store/types'
import {
  AnalyticsEvent,
  DEVICE_CREATION_ERRORS,
  type Device,
  ERROR_EVENTS,
  SecurityLevelType,
  WALLET_STATUS,
} from '@/types'
import { warn } from '@/utils/logger'
import { createDevice, type LocalWalletRequest } from './createDevice'

export interface WalletCreationDependencies {
  security: Pick<ApplicationSecurity, 'getState' | 'migrateOnboarding'>
  keys: Pick<WalletEncryptionKeyHelper, 'encryptWallet'>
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
  const { security, store } = dependencies
  const method = pin ? SecurityLevelType.SECRET : SecurityLevelType.BIOMETRIC
  await reported(dependencies, request, 'onboarding', () =>
    security.migrateOnboarding(method, pin, async seal => {
      const device = await buildWallet(dependencies, request, WALLET_STATUS.FIRST_TIME_ACCESS, seal)
      // With no wait after the check in there: a wallet that is stored but can't be opened must not come to be.
      store.dispatch(addDeviceAndAccounts(device))
    }),
  )
}

/** Adds a wallet to those that the user has, under their key. */
export async function addWallet(
  dependencies: WalletCreationDependencies,
  request: LocalWalletRequest,
  pin?: string,
): Promise<void> {
  const { keys, store } = dependencies
  const seal: SealWallet = secret => keys.encryptWallet(secret, pin)
  await reported(dependencies, request, 'management', async () => {
    store.dispatch(
      addDeviceAndAccounts(await buildWallet(dependencies, request, WALLET_STATUS.UNLOCKED, seal)),
    )
  })
}

async function buildWallet(
  { security, store, session }: WalletCreationDependencies,
  request: LocalWalletRequest,
  expected: WALLET_STATUS,
  seal: SealWallet,
): Promise<Device> {
  const { devices, accounts } = store.getState()
  const { device, wallet } = await createDevice(request, { devices, accounts: accounts.accounts })
  const encrypted = await seal(wallet)
  const now = security.getState()
  // Offline, locked or reset meanwhile, the application has left this store: nothing added to it would be kept.
  if (now.session !== session || now.walletStatus !== expected) {
    throw new Error(DEVICE_CREATION_ERRORS.UNKNOWN_ERROR)
  }
  return { ...device, wallet: encrypted }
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
