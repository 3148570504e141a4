/*
 * Shows a token's logo and falls back to a mark made from its symbol when there is no icon or it
 * fails to load. A logo of the chain's own tokens is drawn bare; others get a round frame, and
 * bridged ones a badge as well.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import OskaneTokenBadge from '@/Assets/Icons/oskane_token_badge.png'
import { BaseCustomTokenIcon } from '@/design/components/BaseCustomTokenIcon'
import { BaseImage } from '@/design/components/BaseImage'
import { COLORS } from '@/design/theme/palette'

type Props = {
  /** Where the logo is. */
  icon?: string
  /** For the mark of a token without a logo. */
  symbol?: string
  /** One of the chain's own tokens; ask for the token's address, since any token can take their symbols. */
  isOskaneToken?: boolean
  isCrossChainToken?: boolean
  /**
   * Sizes the logo only; the fallback mark has its own fixed size.
   */
  iconSize?: number
  testID?: string
}

export function TokenImage({
  icon,
  symbol = '',
  isOskaneToken = false,
  isCrossChainToken = false,
  iconSize = 24,
  testID,
}: Props) {
  // Holds the icon that failed instead of a flag, so a different icon gets its own try when the
  // component is reused.
  const [unreadable, setUnreadable] = useState<string>()
  if (!icon || icon === unreadable) {
    return (
      <View style={styles.frame}>
        <BaseCustomTokenIcon tokenSymbol={symbol} style={styles.mark} testID={testID} />
      </View>
    )
  }
  const logo = (
    <BaseImage
      uri={icon}
      style={{ width: iconSize, height: iconSize }}
      recyclingKey={icon}
      onError={() => setUnreadable(icon)}
      testID={testID}
    />
  )
  // Returns before the badge, so isOskaneToken overrides isCrossChainToken.
  if (isOskaneToken) return logo
  return (
    <View>
      <View style={styles.frame}>{logo}</View>
      {isCrossChainToken ? <BaseImage source={OskaneTokenBadge} style={styles.badge} /> : null}
    </View>
  )
}

/**
 * The frame clips what overflows it. The badge sticks out by 5 and so has to be the frame's
 * sibling, not its child.
 */
const styles = StyleSheet.create({
  frame: { borderRadius: 30, overflow: 'hidden', backgroundColor: COLORS.GREY_50 },
  mark: { width: 24, height: 24 },
  badge: { position: 'absolute', width: 14, height: 14, right: -5, bottom: -5 },
})
