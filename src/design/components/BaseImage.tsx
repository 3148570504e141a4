import { Image, type ImageProps } from 'expo-image'
import { memo } from 'react'
import { View } from 'react-native'

export type BaseImageProps = Omit<ImageProps, 'contentFit'> & { uri?: string }

/** A remote image, which is taken never to change once it is cached. */
export const BaseImage = memo(function BaseImage({ uri, ...rest }: BaseImageProps) {
  return (
    <View>
      <Image source={{ uri }} priority="low" cachePolicy="memory-disk" {...rest} contentFit="cover" />
    </View>
  )
})
