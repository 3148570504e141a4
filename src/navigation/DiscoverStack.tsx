/*
 * Fills the discover tab with its table of screens, which FeatureStack turns into navigator rows
 * in the order written. DISCOVER must stay first, since deep links also treat it as the tab's
 * initial route.
 */
import { Routes } from '@/constants/routes'
import { DiscoverScreen } from '@/screens/Discover/DiscoverScreen'
import { FavouritesScreen } from '@/screens/Discover/favourites/FavouritesScreen'
import { SearchScreen } from '@/screens/Discover/search/SearchScreen'
import { FeatureStack, type Screens } from './FeatureStack'
import { browserScreens } from './sharedScreens'

const screens: Screens = {
  [Routes.DISCOVER]: () => DiscoverScreen,
  [Routes.DISCOVER_FAVOURITES]: () => FavouritesScreen,
  [Routes.DISCOVER_SEARCH]: () => SearchScreen,
  ...browserScreens,
}

export const DiscoverStack = () => <FeatureStack screens={screens} />
