import type { ApplicationSecurity, SealWallet } from '@/security/ApplicationSecurity'
import type { WalletEncryptionKeyHelper } from '@/security/WalletEncryptionKeyHelper'
import { addDeviceAndAccounts, addLedgerDeviceAndAccounts } from '@/store/actions/deviceActions'
import type { AppDispatch, RootState } from '@/store/types'
import {
  AnalyticsEvent,
  DEVICE_CREATION_ERRORS,
  type Device,
  ERROR_EVENTS,
  type NewLedgerDevice,
  SecurityLevelType,
  WALLET_STATUS,
} from '@/types'
import { warn } from '@/utils/logger'
import { createDevice, type LocalWalletRequest, verifyLedgerDoesntExist } from './createDevice'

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
  await reported(dependencies, localWallet(request), 'onboarding', () =>
    security.migrateOnboarding(methodFor(pin), pin, async seal => {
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
  await reported(dependencies, localWallet(request), 'management', async () => {
    store.dispatch(
      addDeviceAndAccounts(await buildWallet(dependencies, request, WALLET_STATUS.UNLOCKED, seal)),
    )
  })
}

/** As `createFirstWallet`. The Ledger keeps its keys; the application is protected all the same. */
export async function createFirstLedgerWallet(
  dependencies: WalletCreationDependencies,
  ledger: NewLedgerDevice,
  pin?: string,
): Promise<void> {
  await reported(dependencies, HARDWARE_WALLET, 'onboarding', () =>
    dependencies.security.migrateOnboarding(methodFor(pin), pin, () =>
      storeLedger(dependencies, ledger, WALLET_STATUS.FIRST_TIME_ACCESS),
    ),
  )
}

export async function addLedgerWallet(
  dependencies: WalletCreationDependencies,
  ledger: NewLedgerDevice,
): Promise<void> {
  await reported(dependencies, HARDWARE_WALLET, 'management', () =>
    storeLedger(dependencies, ledger, WALLET_STATUS.UNLOCKED),
  )
}

async function storeLedger(
  dependencies: WalletCreationDependencies,
  ledger: NewLedgerDevice,
  expected: WALLET_STATUS,
): Promise<void> {
  const { devices, accounts } = dependencies.store.getState()
  verifyLedgerDoesntExist(ledger, { devices, accounts: accounts.accounts })
  verifyStillThere(dependencies, expected)
  await dependencies.store.dispatch(addLedgerDeviceAndAccounts(ledger)).unwrap()
}

const methodFor = (pin?: string) => (pin ? SecurityLevelType.SECRET : SecurityLevelType.BIOMETRIC)

/** Offline, locked or reset meanwhile, the application has left its store: nothing added to it would be kept. */
function verifyStillThere({ security, session }: WalletCreationDependencies, expected: WALLET_STATUS): void {
  const now = security.getState()
  if (now.session !== session || now.walletStatus !== expected) {
    throw new Error(DEVICE_CREATION_ERRORS.UNKNOWN_ERROR)
  }
}

async function buildWallet(
  dependencies: WalletCreationDependencies,
  request: LocalWalletRequest,
  expected: WALLET_STATUS,
  seal: SealWallet,
): Promise<Device> {
  const { devices, accounts } = dependencies.store.getState()
  const { device, wallet } = await createDevice(request, { devices, accounts: accounts.accounts })
  const encrypted = await seal(wallet)
  verifyStillThere(dependencies, expected)
  return { ...device, wallet: encrypted }
}

interface ReportedWallet {
  added: AnalyticsEvent
  failed: AnalyticsEvent
  properties: Record<string, unknown>
}

const localWallet = ({ importType }: LocalWalletRequest): ReportedWallet => ({
  added: AnalyticsEvent.WALLET_ADD_LOCAL_SUCCESS,
  failed: AnalyticsEvent.WALLET_ADD_LOCAL_ERROR,
  properties: { type: importType ? 'import' : 'create', signature: 'local', importType },
})

const HARDWARE_WALLET: ReportedWallet = {
  added: AnalyticsEvent.WALLET_ADD_LEDGER_SUCCESS,
  failed: AnalyticsEvent.WALLET_ADD_LEDGER_ERROR,
  properties: { type: 'import', signature: 'hardware' },
}

async function reported(
  { track }: WalletCreationDependencies,
  { added, failed, properties }: ReportedWallet,
  context: 'onboarding' | 'management',
  create: () => Promise<void>,
): Promise<void> {
  const isOnboarding = context === 'onboarding'
  try {
    await create()
  } catch (cause) {
    // Without the failure itself, whose message could quote what was typed.
    warn(ERROR_EVENTS.WALLET_CREATION, 'Failed to create a wallet')
    track(failed)
    if (isOnboarding) track(AnalyticsEvent.ONBOARDING_FAILED, properties)
    throw cause
  }
  track(added)
  track(AnalyticsEvent.WALLET_GENERATION, { context, ...properties })
  if (isOnboarding) track(AnalyticsEvent.ONBOARDING_SUCCESS, properties)
}
