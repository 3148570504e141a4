/*
 * Supplies the history tab's pages to FeatureStack, with the activity list as entry and the shared
 * browser and network rows after it. The spreads bring in no order of visits.
 */
import { Routes } from '@/constants/routes'
import { ActivityScreen } from '@/screens/Activity/ActivityScreen'
import { ActivityDetailsScreen } from '@/screens/Activity/details/ActivityDetailsScreen'
import { FeatureStack, type Screens } from './FeatureStack'
import { browserScreens, networkScreens } from './sharedScreens'

const screens: Screens = {
  [Routes.HISTORY]: () => ActivityScreen,
  [Routes.ACTIVITY_DETAILS]: () => ActivityDetailsScreen,
  ...browserScreens,
  ...networkScreens,
}

export const HistoryStack = () => <FeatureStack screens={screens} />
