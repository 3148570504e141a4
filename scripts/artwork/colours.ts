import { COLORS } from '../../src/design/theme/palette'

/** One set for both themes: each of these stands out on the light and on the dark background. */
export const VIOLET = COLORS.PRIMARY_400
export const LAVENDER = COLORS.PRIMARY_300
export const INDIGO = COLORS.PRIMARY_500
export const LIME = COLORS.LIME_GREEN
export const MINT = COLORS.R3AP_ICON_BACKGROUND
export const CORAL = COLORS.RED_400
export const NIGHT = COLORS.DARK_PURPLE
export const PLUM = COLORS.PURPLE
export const WHITE = COLORS.WHITE
