import { Routes } from '@/constants/routes'
import { WelcomeScreen } from '@/screens/Wallets/welcome/WelcomeScreen'
import { FeatureStack, type Screens } from './FeatureStack'
import { importScreens } from './importScreens'

const screens: Screens = { [Routes.WELCOME]: () => WelcomeScreen, ...importScreens }

export const OnboardingStack = () => <FeatureStack screens={screens} />
