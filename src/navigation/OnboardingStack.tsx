import { Routes } from '@/constants/routes'
import { ImportLocalWallet } from '@/screens/Wallets/import/ImportLocalWallet'
import { WelcomeScreen } from '@/screens/Wallets/welcome/WelcomeScreen'
import { FeatureStack } from './FeatureStack'

const screens = {
  [Routes.WELCOME]: WelcomeScreen,
  [Routes.IMPORT_MNEMONIC]: ImportLocalWallet,
}

export const OnboardingStack = () => <FeatureStack screens={screens} />
