import { useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import { useAnimatedReaction } from 'react-native-reanimated'
import logo from '@/Assets/Img/bootsplash_logo_white.png'
import { LOGO_WIDTH, type LogoMaskProps } from './LogoMask.types'

/** Browsers mask by style, and the native mask has no other half for them. */
export function LogoMask({ children, scale, isOpen }: LogoMaskProps) {
  const box = useRef<View>(null)
  const setMask = (mask: string) => {
    // A view of the browser build is its DOM element.
    const element = box.current as unknown as HTMLElement | null
    if (element) element.style.mask = mask
  }
  const maskAt = (size: number) => `url("${String(logo)}") center / ${size * LOGO_WIDTH}px auto no-repeat`

  useLayoutEffect(() => {
    setMask(isOpen ? '' : maskAt(scale.value))
  })
  useAnimatedReaction(
    () => scale.value,
    size => setMask(isOpen ? '' : maskAt(size)),
  )
  return (
    <View ref={box} style={{ flex: 1 }}>
      {children}
    </View>
  )
}
