import { Routes } from '@/constants/routes'
import { ActivityScreen } from '@/screens/Activity/ActivityScreen'
import { ActivityDetailsScreen } from '@/screens/Activity/details/ActivityDetailsScreen'
import { FeatureStack } from './FeatureStack'

const screens = {
  [Routes.HISTORY]: ActivityScreen,
  [Routes.ACTIVITY_DETAILS]: ActivityDetailsScreen,
}

export const HistoryStack = () => <FeatureStack screens={screens} />
