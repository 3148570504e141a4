/*
 * Cuts its children to the shape of the growing logo. Once `isOpen` is set, an opaque view takes
 * the logo's place as the mask, and since opaque parts let the content through, everything shows.
 */
import MaskedView from '@react-native-masked-view/masked-view'
import { StyleSheet, View } from 'react-native'
import { COLORS } from '@/design/theme/palette'
import type { LogoMaskProps } from './LogoMask.types'
import { SplashLogo } from './SplashLogo'

/** Shows its children through the shape of the logo only. */
export function LogoMask({ children, scale, isOpen }: LogoMaskProps) {
  return (
    <MaskedView
      style={styles.fill}
      maskElement={isOpen ? <View style={[styles.fill, styles.opaque]} /> : <SplashLogo scale={scale} />}
    >
      {children}
    </MaskedView>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, opaque: { backgroundColor: COLORS.WHITE } })
