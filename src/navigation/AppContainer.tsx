import { type ComponentType, lazy, Suspense } from 'react'
import { Routes } from '@/constants/routes'
import type { Screens } from './FeatureStack'
import { loadUntilThere } from './loadUntilThere'

const load = () => import('./Wallet')
type Loaded = Awaited<ReturnType<typeof load>>

/** Loaded while the first screen is on view: a new user, or one who is typing a PIN, needs none of it yet. */
export const preloadWallet = (): void => void load().catch(() => {})

function fromWallet(pick: (loaded: Loaded) => ComponentType) {
  const Screen = lazy(async () => ({ default: pick(await loadUntilThere(load)) }))
  return () => (
    <Suspense>
      <Screen />
    </Suspense>
  )
}

export const AppContainer = fromWallet(loaded => loaded.Wallet)

// These lie above the tabs, but are part of what they load.
export const HiddenCollections = fromWallet(loaded => loaded.BlackListedCollectionsScreen)

/** What dApps ask for. */
export const requestScreens = {
  [Routes.CONNECTED_APP_SEND_TRANSACTION_SCREEN]: fromWallet(loaded => loaded.requests.SendTransactionScreen),
  [Routes.CONNECTED_APP_SIGN_TYPED_MESSAGE_SCREEN]: fromWallet(
    loaded => loaded.requests.SignDataMessageScreen,
  ),
  [Routes.CONNECTED_APP_SIGN_MESSAGE_SCREEN]: fromWallet(loaded => loaded.requests.SignMessageScreen),
  [Routes.DAPP_CHANGE_ACCOUNT_SCREEN]: fromWallet(loaded => loaded.requests.DappChangeAccountScreen),
}

/** Buying and selling. */
export const rampFlows = {
  [Routes.BUY_FLOW]: fromWallet(loaded => loaded.BuyStack),
  [Routes.SELL_FLOW]: fromWallet(loaded => loaded.SellStack),
}

export const signingScreens = {
  [Routes.LEDGER_SIGN_TRANSACTION]: fromWallet(loaded => loaded.requests.LedgerSignTransaction),
  [Routes.LEDGER_SIGN_CERTIFICATE]: fromWallet(loaded => loaded.requests.LedgerSignCertificate),
  [Routes.LEDGER_SIGN_MESSAGE]: fromWallet(loaded => loaded.requests.LedgerSignMessage),
}

const ImportLocal = fromWallet(loaded => loaded.ImportLocalWallet)
const ImportFromCloud = fromWallet(loaded => loaded.ImportFromCloudScreen)
const ImportWithPassword = fromWallet(loaded => loaded.ImportMnemonicBackupPasswordScreen)

/** As `importScreens`, for the stacks that are there before the wallet: a new user first looks at the welcome. */
export const firstImportScreens = {
  [Routes.IMPORT_MNEMONIC]: () => ImportLocal,
  [Routes.IMPORT_FROM_CLOUD]: () => ImportFromCloud,
  [Routes.IMPORT_MNEMONIC_BACKUP_PASSWORD]: () => ImportWithPassword,
} satisfies Screens

const SelectDevice = fromWallet(loaded => loaded.SelectLedgerDevice)
const EnableSettings = fromWallet(loaded => loaded.EnableAdditionalSettings)
const SelectAccounts = fromWallet(loaded => loaded.SelectLedgerAccounts)

/** As `ledgerScreens`, for the stacks that are there before the wallet: few new users have a hardware wallet. */
export const firstLedgerScreens = {
  [Routes.IMPORT_HW_LEDGER_SELECT_DEVICE]: () => SelectDevice,
  [Routes.IMPORT_HW_LEDGER_ENABLE_ADDITIONAL_SETTINGS]: () => EnableSettings,
  [Routes.IMPORT_HW_LEDGER_SELECT_ACCOUNTS]: () => SelectAccounts,
} satisfies Screens
