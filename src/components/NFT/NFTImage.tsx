import { useState } from 'react'
import NFTPlaceholderDark from '@/Assets/Img/NFTPlaceholder_Dark.png'
import NFTPlaceholderLight from '@/Assets/Img/NFTPlaceholder_Light.png'
import { BaseImage, type BaseImageProps } from '@/design/components/BaseImage'
import { useTheme } from '@/design/theme/useTheme'

type Props = Omit<BaseImageProps, 'source' | 'placeholder'> & { uri: string }

/**
 * Any kind of picture. SVG documents are drawn as plain pictures too: a view that built their elements would run
 * what a stranger wrote.
 */
export function NFTImage({ uri, style, onError, ...rest }: Props) {
  const { colors, isDark } = useTheme()
  const [hasFailed, setHasFailed] = useState(false)
  const standIn = isDark ? NFTPlaceholderDark : NFTPlaceholderLight
  const isStandIn = uri === '' || hasFailed
  return (
    <BaseImage
      source={isStandIn ? standIn : undefined}
      uri={uri}
      placeholder={isStandIn ? undefined : standIn}
      placeholderContentFit="cover"
      style={[{ backgroundColor: colors.placeholder }, style]}
      onError={event => {
        setHasFailed(true)
        onError?.(event)
      }}
      {...rest}
    />
  )
}
