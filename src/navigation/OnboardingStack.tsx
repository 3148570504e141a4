import { Routes } from '@/constants/routes'
import { WelcomeScreen } from '@/screens/Wallets/welcome/WelcomeScreen'
import { firstLedgerScreens } from './AppContainer'
import { FeatureStack, type Screens } from './FeatureStack'
import { importScreens } from './importScreens'

const screens: Screens = { [Routes.WELCOME]: () => WelcomeScreen, ...importScreens, ...firstLedgerScreens }

export const OnboardingStack = () => <FeatureStack screens={screens} />
