import { firstLedgerScreens } from './AppContainer'
import { FeatureStack } from './FeatureStack'
import { importScreens } from './importScreens'

const screens = { ...importScreens, ...firstLedgerScreens }

/** Imports a further wallet over the tabs. */
export const CreateWalletAppStack = () => <FeatureStack screens={screens} />
