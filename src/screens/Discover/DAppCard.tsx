/*
 * Draws a dApp as a square picture above one line of its name, sized by the window, and zooms as
 * it comes and goes. The whole card is one button that hands the press to its parent.
 */
import { useWindowDimensions } from 'react-native'
import Animated, { ZoomIn, ZoomOut } from 'react-native-reanimated'
import { DAppPicture } from '@/components/DApps/DAppPicture'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import type { DiscoveryDApp } from '@/types'

const LARGEST = 72
const ignore = () => undefined

export function DAppCard({ dapp, onPress }: { dapp: DiscoveryDApp; onPress: () => void }) {
  const { width } = useWindowDimensions()
  // A fifth of the window, up to 72: a width of 320 gives 64, and from 360 on it stays at 72.
  const side = Math.min(width * 0.2, LARGEST)
  return (
    <Animated.View entering={ZoomIn} exiting={ZoomOut}>
      <BaseTouchable
        action={onPress}
        // A finger that rests on a card was on its way to scroll.
        onLongPress={ignore}
        aria-label={dapp.name}
        testID={`dapp-card-${dapp.name}`}
        style={{ width: side, gap: 12 }}
      >
        <DAppPicture dapp={dapp} size={side} borderRadius={8} />
        <BaseText typographyFont="bodyMedium" numberOfLines={1} align="center">
          {dapp.name}
        </BaseText>
      </BaseTouchable>
    </Animated.View>
  )
}
