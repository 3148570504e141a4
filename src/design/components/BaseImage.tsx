import { memo } from 'react'
import { View } from 'react-native'
import { Picture, type PictureProps } from './Picture'

export type BaseImageProps = Omit<PictureProps, 'contentFit'>

/** A remote image, which is taken never to change once it is cached. */
export const BaseImage = memo(function BaseImage(props: BaseImageProps) {
  return (
    <View>
      <Picture priority="low" {...props} contentFit="cover" />
    </View>
  )
})
