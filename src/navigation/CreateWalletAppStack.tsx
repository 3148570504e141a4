import { firstImportScreens, firstLedgerScreens } from './AppContainer'
import { FeatureStack } from './FeatureStack'

const screens = { ...firstImportScreens, ...firstLedgerScreens }

/** Imports a further wallet over the tabs. */
export const CreateWalletAppStack = () => <FeatureStack screens={screens} />
