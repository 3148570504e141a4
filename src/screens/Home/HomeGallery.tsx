/*
 * Runs the home screen by itself on a sample store, in a browser. GalleryFrame gets the screens
 * and a function that builds the store, with the numbers of extra accounts and tokens read from
 * the page's query string. Home wraps the screen in its providers; the other routes share one
 * plain page that prints where a press has led.
 */
import { useRoute } from '@react-navigation/native'
import { FeatureFlagsProvider } from '@/chain/featureFlags/FeatureFlagsProvider'
import { LinkraContextProvider } from '@/chain/node/LinkraContextProvider'
import { GalleryFrame } from '@/components/gallery/GalleryFrame'
import { NotificationsProvider } from '@/components/Notifications/NotificationsProvider'
import { Routes } from '@/constants/routes'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseText } from '@/design/components/BaseText'
import { createHomeStore } from './createHomeStore'
import { HomeScreen } from './HomeScreen'

const ignore = () => undefined

const Home = () => (
  <FeatureFlagsProvider>
    <LinkraContextProvider>
      <NotificationsProvider onTap={ignore}>
        <HomeScreen />
      </NotificationsProvider>
    </LinkraContextProvider>
  </FeatureFlagsProvider>
)

/** Stands in for a screen of another feature, and shows what it was given. */
function Elsewhere() {
  const { name, params } = useRoute()
  return (
    <BaseSafeArea grow={1}>
      <BaseText testID="elsewhere">{`${name} ${JSON.stringify(params ?? {}, undefined, 1)}`}</BaseText>
    </BaseSafeArea>
  )
}

/**
 * A press on send, for instance, lands on Elsewhere, which prints the route's name and an empty
 * object, as no params were passed.
 */
const screens = {
  [Routes.HOME]: Home,
  [Routes.SELECT_TOKEN_SEND]: Elsewhere,
  [Routes.INSERT_ADDRESS_SEND]: Elsewhere,
  [Routes.WALLET_MANAGEMENT]: Elsewhere,
  [Routes.SETTINGS_NETWORK]: Elsewhere,
}

/**
 * An absent name gives 0. Text that isn't a number gives NaN, which Array.from in createHomeStore
 * takes as length 0, so nothing is added.
 */
const amountOf = (name: string) => Number(new URLSearchParams(window.location.search).get(name) ?? 0)

/** For development: `?gallery=home&accounts=100&tokens=200`, both on top of what the sample store holds. */
export const HomeGallery = () => (
  <GalleryFrame
    screens={screens}
    createStore={() => createHomeStore({ accounts: amountOf('accounts'), tokens: amountOf('tokens') })}
  />
)
