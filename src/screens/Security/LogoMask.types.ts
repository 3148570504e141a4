import type { ReactNode } from 'react'
import type { SharedValue } from 'react-native-reanimated'

export interface LogoMaskProps {
  children: ReactNode
  /** Of a logo that is `LOGO_WIDTH` wide. */
  scale: SharedValue<number>
  /** The logo has outgrown the screen: nothing is hidden any more. */
  isOpen: boolean
}

export const LOGO_WIDTH = 1000
