import { Routes } from '@/constants/routes'
import { ImportLocalWallet } from '@/screens/Wallets/import/ImportLocalWallet'
import { FeatureStack } from './FeatureStack'

const screens = { [Routes.IMPORT_MNEMONIC]: ImportLocalWallet }

/** Imports a further wallet over the tabs. */
export const CreateWalletAppStack = () => <FeatureStack screens={screens} />
