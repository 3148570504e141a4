import { Routes } from '@/constants/routes'
import { EnableAdditionalSettings } from '@/screens/Wallets/ledger/EnableAdditionalSettings'
import { SelectLedgerAccounts } from '@/screens/Wallets/ledger/SelectLedgerAccounts'
import { SelectLedgerDevice } from '@/screens/Wallets/ledger/SelectLedgerDevice'
import type { Screens } from './FeatureStack'

/** The way to a hardware wallet, for the stacks of an open wallet. */
export const ledgerScreens = {
  [Routes.IMPORT_HW_LEDGER_SELECT_DEVICE]: () => SelectLedgerDevice,
  [Routes.IMPORT_HW_LEDGER_ENABLE_ADDITIONAL_SETTINGS]: () => EnableAdditionalSettings,
  [Routes.IMPORT_HW_LEDGER_SELECT_ACCOUNTS]: () => SelectLedgerAccounts,
} satisfies Screens
