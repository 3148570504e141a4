/*
 * Lists the pages for a first-time user, with the welcome page as entry, followed by the import
 * and Ledger rows from AppContainer.
 */
import { Routes } from '@/constants/routes'
import { WelcomeScreen } from '@/screens/Wallets/welcome/WelcomeScreen'
import { firstImportScreens, firstLedgerScreens } from './AppContainer'
import { FeatureStack, type Screens } from './FeatureStack'

const screens: Screens = {
  [Routes.WELCOME]: () => WelcomeScreen,
  ...firstImportScreens,
  ...firstLedgerScreens,
}

export const OnboardingStack = () => <FeatureStack screens={screens} />
