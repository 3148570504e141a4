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
      source={isStandIn ? standIn : { uri }}
      placeholder={isStandIn ? undefined : standIn}
      placeholderContentFit="cover"
      // The disk cache is not encrypted, and what a data address holds may be kept nowhere else.
      cachePolicy={uri.startsWith('data:') ? 'memory' : 'memory-disk'}
      style={[{ backgroundColor: colors.placeholder }, style]}
      onError={event => {
        setHasFailed(true)
        onError?.(event)
      }}
      {...rest}
    />
  )
}
