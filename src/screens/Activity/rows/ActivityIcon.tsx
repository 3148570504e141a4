/*
 * Draws the round icon at the start of an entry, on a ground that the row chooses. Staking has a
 * gradient and so needs a different component, while the other grounds differ only in one flat
 * colour.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { Icon, type IconName } from '@/design/components/Icon'
import { COLORS } from '@/design/theme/palette'
import type { ActivityRow } from './activityRow'

type Props = { name: IconName; ground: ActivityRow['ground'] }

export function ActivityIcon({ name, ground }: Props) {
  if (ground === 'staking') {
    return (
      <LinearGradient
        colors={[COLORS.STAKING_GRADIENT_START, COLORS.STAKING_GRADIENT_END]}
        start={{ x: 0.15, y: 0 }}
        end={{ x: 0.87, y: 1 }}
        style={styles.circle}
      >
        <Icon name={name} size={16} color={COLORS.WHITE} />
      </LinearGradient>
    )
  }
  // A row without a ground gets the grey. These colours come from the palette and not from
  // useTheme, so they don't follow the theme.
  const backgroundColor = ground === 'dao' ? COLORS.R3AP_ICON_BACKGROUND : COLORS.GREY_100
  return (
    <View style={[styles.circle, { backgroundColor }]}>
      <Icon name={name} size={16} color={COLORS.DARK_PURPLE} />
    </View>
  )
}

/**
 * The radius is half the width, which makes the box a circle.
 */
const styles = StyleSheet.create({
  circle: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
})
