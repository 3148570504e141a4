/*
 * Gives the navigation library one typed map from route to parameters. The features' parameters
 * are merged into one interface, each route name left over takes undefined, and the navigators are
 * listed by hand. All three are then merged into the library's global RootParamList, which its
 * hooks read when they are given no type of their own.
 */
import type { NavigatorScreenParams } from '@react-navigation/native'
import type { RouteName } from '@/constants/routes'
import type { ActivityRouteParams } from '@/screens/Activity/routeParams'
import type { BackupRouteParams } from '@/screens/Backup/routeParams'
import type { BrowserRouteParams } from '@/screens/Browser/routeParams'
import type { DappRequestsRouteParams } from '@/screens/DappRequests/routeParams'
import type { HomeRouteParams } from '@/screens/Home/routeParams'
import type { LedgerRouteParams } from '@/screens/Ledger/routeParams'
import type { NftRouteParams } from '@/screens/NFTs/routeParams'
import type { RampsRouteParams } from '@/screens/Ramps/routeParams'
import type { SecurityRouteParams } from '@/screens/Security/routeParams'
import type { SendRouteParams } from '@/screens/Send/routeParams'
import type { SettingsRouteParams } from '@/screens/Settings/routeParams'
import type { TokensRouteParams } from '@/screens/Tokens/routeParams'
import type { WalletsRouteParams } from '@/screens/Wallets/routeParams'

/** What every screen takes. A new feature adds the `routeParams.ts` of its folder here. */
interface ScreenParams
  extends ActivityRouteParams,
    BackupRouteParams,
    DappRequestsRouteParams,
    BrowserRouteParams,
    HomeRouteParams,
    LedgerRouteParams,
    NftRouteParams,
    RampsRouteParams,
    SecurityRouteParams,
    SendRouteParams,
    SettingsRouteParams,
    TokensRouteParams,
    WalletsRouteParams {}

/** Screens that take nothing. */
type OtherScreens = Record<Exclude<RouteName, keyof ScreenParams | keyof Navigators>, undefined>

type Screens = ScreenParams & OtherScreens
/**
 * Undefined lets a stack be opened without naming a screen. Any screen passes for any stack here,
 * so the compiler doesn't notice one that the stack doesn't hold.
 */
type Stack = NavigatorScreenParams<Screens> | undefined

/** The tabs and stacks that hold the screens. */
interface Navigators {
  HomeStack: Stack
  NFTStack: Stack
  DiscoverStack: Stack
  HistoryStack: Stack
  SettingsStack: Stack
  OnboardingStack: Stack
  Create_Wallet_Flow: Stack
  Buy_Flow: Stack
  Sell_Flow: Stack
  /**
   * Without itself, so the tabs can't be nested in the tabs.
   */
  TabStack: NavigatorScreenParams<Omit<Navigators, 'TabStack'>> | undefined
}

declare global {
  // Interfaces of the same name merge, so this must stay an interface called RootParamList.
  namespace ReactNavigation {
    // What `useNavigation()` knows: a screen opened without its parameters doesn't compile.
    interface RootParamList extends ScreenParams, OtherScreens, Navigators {}
  }
}
