import { FeatureStack } from './FeatureStack'
import { importScreens } from './importScreens'

/** Imports a further wallet over the tabs. */
export const CreateWalletAppStack = () => <FeatureStack screens={importScreens} />
