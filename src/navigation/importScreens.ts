import { Routes } from '@/constants/routes'
import { ImportLocalWallet } from '@/screens/Wallets/import/ImportLocalWallet'
import type { Screens } from './FeatureStack'

/** The ways to bring in a wallet. Apart from the shared screens, since a new user's first stack has them too. */
export const importScreens = {
  [Routes.IMPORT_MNEMONIC]: () => ImportLocalWallet,
} satisfies Screens
