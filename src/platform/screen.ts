import { getWindowSize } from './deviceInfo'

// The height of the smallest phones still sold; the PIN pad needs the tighter gaps below it.
const SMALL_SCREEN_HEIGHT = 700

export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = getWindowSize()

export const isSmallScreen = SCREEN_HEIGHT < SMALL_SCREEN_HEIGHT

// Below it, the pad needs smaller keys as well, or its last row would be cut.
const LOW_SCREEN_HEIGHT = 660

export const isLowScreen = SCREEN_HEIGHT < LOW_SCREEN_HEIGHT
