/*
 * Takes up a given space between other elements, optionally with a colour.
 */
import { memo } from 'react'
import type { DimensionValue } from 'react-native'
import { BaseView, type BaseViewProps } from './BaseView'

export type BaseSpacerProps = BaseViewProps & {
  height?: DimensionValue
  width?: DimensionValue
  background?: string
}

/**
 * `height` and `width` are plain style dimensions, unlike the percentages of `h` and `w`; a
 * caller's `style` wins over them.
 */
export const BaseSpacer = memo(function BaseSpacer({
  height,
  width,
  background,
  style,
  ...rest
}: BaseSpacerProps) {
  return <BaseView bg={background} style={[{ height, width }, style]} {...rest} />
})
