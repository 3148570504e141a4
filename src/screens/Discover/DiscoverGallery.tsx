/*
 * Puts several parts of Discover on one page to be tried by hand. Scrolling feeds the title that
 * shrinks above the list, and a press on a card or button writes its address under the title
 * instead of opening anything. The page is wrapped in a notifications provider that ignores taps,
 * and in the frame of the gallery.
 */
import { useState } from 'react'
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'
import fallback from '@/Assets/Img/dapp-fallback.png'
import { DAppIcon } from '@/components/DApps/DAppIcon'
import { GalleryFrame } from '@/components/gallery/GalleryFrame'
import { NotificationsProvider } from '@/components/Notifications/NotificationsProvider'
import { MOSSBAY_DAO_GOVERNANCE_URL } from '@/constants/settings'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { AnimatedTitle } from './AnimatedTitle'
import { MakeYourOwnDApp } from './dao/MakeYourOwnDApp'
import { MossbayDAODApps } from './dao/MossbayDAODApps'
import { MossbayDAOMainCard } from './dao/MossbayDAOMainCard'

function Parts() {
  const { LL } = useI18nContext()
  // Written by the scroll handler and read by the title's style, so scrolling sets no React state.
  const scrollOffset = useSharedValue(0)
  const [opened, setOpened] = useState('Nothing opened yet')
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollOffset.value = contentOffset.y
  })
  // Asks for no more than an `href`, so it can serve the parts that pass a dApp as well as the
  // button, which passes a text of its own.
  const open = ({ href }: { href: string }) => setOpened(href)
  // The content is at least 1200 high so that a phone has enough to scroll: the title needs 200 to
  // vanish. The two icons at the end show a bundled picture and an address that can't be loaded.
  return (
    <BaseSafeArea grow={1}>
      <BaseView px={16}>
        <AnimatedTitle title={LL.DISCOVER_TITLE()} scrollOffset={scrollOffset} />
        <BaseText testID="opened">{opened}</BaseText>
      </BaseView>
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={{ gap: 24, paddingVertical: 16, minHeight: 1200 }}
      >
        <MossbayDAOMainCard href={MOSSBAY_DAO_GOVERNANCE_URL} onDAppPress={open} />
        <MossbayDAODApps onDAppPress={open} />
        <MakeYourOwnDApp label={LL.DISCOVER_CREATE_YOUR_DAPP()} onPress={() => open({ href: 'Your own' })} />
        <BaseView flexDirection="row" gap={16} px={16}>
          <DAppIcon imageSource={fallback} />
          <DAppIcon imageSource={{ uri: 'nowhere:' }} />
        </BaseView>
      </Animated.ScrollView>
    </BaseSafeArea>
  )
}

const ignore = () => undefined

const Gallery = () => (
  <NotificationsProvider onTap={ignore}>
    <Parts />
  </NotificationsProvider>
)

/** For development: parts of Discover that no screen shows at present. */
export const DiscoverGallery = () => <GalleryFrame screens={{ Gallery }} />
