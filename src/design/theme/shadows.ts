/*
 * Builds the shadow styles of both modes, tinted with the primary colour of each, so a change to
 * that colour shows here too. ColorTheme picks one map by mode.
 */
import type { ViewStyle } from 'react-native'
import { colors } from './colors'

type Shadows = Record<'card' | 'bottom' | 'nftCard', ViewStyle>

const noOffset = { height: 0, width: 0 }

const light: Shadows = {
  card: { shadowColor: colors.light.primary, shadowOffset: noOffset, shadowOpacity: 0.08, shadowRadius: 10 },
  bottom: {
    shadowColor: colors.light.primary,
    shadowOffset: noOffset,
    shadowOpacity: 0.16,
    shadowRadius: 16,
  },
  nftCard: { shadowColor: colors.light.primary, shadowOffset: noOffset, shadowOpacity: 0.2, shadowRadius: 8 },
}

/**
 * A card casts no shadow in dark, and the bottom one is moved 4 upwards, where light keeps it
 * centred.
 */
const dark: Shadows = {
  card: {},
  bottom: {
    shadowColor: colors.dark.primary,
    shadowOffset: { height: -4, width: 0 },
    shadowOpacity: 0.08,
    shadowRadius: 16,
  },
  nftCard: { shadowColor: colors.dark.primary, shadowOffset: noOffset, shadowOpacity: 0.2, shadowRadius: 8 },
}

export const shadows = { light, dark }
