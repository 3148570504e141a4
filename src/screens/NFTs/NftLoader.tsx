/*
 * Lays a fading animation over its children for as long as isLoading is true.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import loader from '@/Assets/Lottie/AppLoader.json'
import { Animation } from '@/design/components/Animation'

/** Covers its children, and takes their touches, while they have nothing to show yet. */
export function NftLoader({ isLoading, children }: { isLoading: boolean; children: ReactNode }) {
  // The cover comes after the children, so it lies on top of them. This frame stays mounted when
  // loading ends and only the cover is removed, which lets its fade-out play over the new content.
  return (
    <View style={styles.frame}>
      {children}
      {isLoading ? (
        <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.cover} testID="nfts-loading">
          <Animation isProgress source={loader} style={styles.loader} />
        </Animated.View>
      ) : null}
    </View>
  )
}

/**
 * The cover is positioned absolutely and takes no room, so the children don't move when it comes
 * or goes.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  loader: { width: '100%', height: 100 },
})
