/*
 * Draws the DAO's large card, which hands the address it was given back to its parent when
 * pressed.
 */
import { useWindowDimensions } from 'react-native'
import { MossbayBaoDarkSVG } from '@/design/artwork/logos'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'

type Props = { href: string; onDAppPress: (dapp: { href: string }) => void }

export function MossbayDAOMainCard({ href, onDAppPress }: Props) {
  const { shadows } = useTheme()
  const { width } = useWindowDimensions()
  // The artwork takes the window's width less 96: 24 of margin at both sides of the card and 24
  // more inside it. On a window 390 wide the card has 342 and the artwork 294.
  return (
    <BaseTouchable
      action={() => onDAppPress({ href })}
      aria-label="MossbayDAO"
      testID="MossbayDAOMainCard"
      style={[
        shadows.card,
        { marginHorizontal: 24, borderRadius: 12, alignItems: 'center', backgroundColor: COLORS.DAO_LIME },
      ]}
    >
      <MossbayBaoDarkSVG width={width - 96} height={162} />
      <BaseIcon
        name="icon-external-link"
        size={16}
        color={COLORS.DARK_PURPLE}
        style={{ position: 'absolute', top: 10, right: 10 }}
      />
    </BaseTouchable>
  )
}
