/*
 * Draws faint placeholder rows of two tiles, moved up by one row where the last real row is half
 * full.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { useTileSize } from './useTileSize'

/**
 * Equals the gap TileGrid leaves below its tiles; if they differ, the shifted row no longer meets
 * the last real one.
 */
const GAP = 16

const row = (tile: ViewStyle, key: number, isFirstHidden: boolean) => ({
  key: `${key}`,
  flexDirection: 'row' as const,
  justifyContent: 'space-between' as const,
  marginBottom: GAP,
  children: [
    { key: 'left', ...tile, opacity: isFirstHidden ? 0 : 1 },
    { key: 'right', ...tile },
  ],
})

/** Tiles still to come. After an odd number of tiles they begin beside the last one. */
export function NftSkeleton({ numberOfChildren, isOdd }: { numberOfChildren: number; isOdd: boolean }) {
  const tile = useTileSize()
  // Ten children after an odd count give 5 + 1 rows, the first with an invisible left tile.
  const rows = Array.from({ length: Math.ceil(numberOfChildren / 2) + (isOdd ? 1 : 0) }, (_, i) =>
    row(tile, i, isOdd && i === 0),
  )
  return (
    <View pointerEvents="none" style={[styles.faint, isOdd && { marginTop: -tile.height - GAP }]}>
      <BaseSkeleton layout={rows} />
    </View>
  )
}

const styles = StyleSheet.create({ faint: { opacity: 0.5 } })
