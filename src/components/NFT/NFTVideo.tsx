import { useVideoPlayer, VideoView } from 'expo-video'
import type { StyleProp, ViewStyle } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'

export type NFTVideoProps = {
  uri: string
  style?: StyleProp<ViewStyle>
  isPlayAudio?: boolean
  useNativeControls?: boolean
}

/** Plays at once, again and again. */
export function NFTVideo({ uri, style, isPlayAudio = false, useNativeControls = false }: NFTVideoProps) {
  const { colors } = useTheme()
  const player = useVideoPlayer(uri, created => {
    created.loop = true
    created.muted = !isPlayAudio
    // Whoever opens a film to hear it wants nothing else to sound; one in a list disturbs nobody.
    created.audioMixingMode = isPlayAudio ? 'doNotMix' : 'mixWithOthers'
    created.play()
  })
  return (
    <VideoView
      player={player}
      contentFit="cover"
      nativeControls={useNativeControls}
      style={[{ backgroundColor: colors.placeholder }, style]}
    />
  )
}
