import { useWindowDimensions } from 'react-native'

const SMALL_SCREEN_HEIGHT = 700

/** The app's window as it is now: phones are unfolded and turned, and two apps share a screen. */
export function useScreen() {
  const { width, height } = useWindowDimensions()
  return { width, height, isSmallScreen: height < SMALL_SCREEN_HEIGHT }
}
