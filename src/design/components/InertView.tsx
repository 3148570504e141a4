import type { Ref } from 'react'
import { View, type ViewProps } from 'react-native'

type Props = ViewProps & { isInert: boolean; ref?: Ref<View> }

/** What is covered can't be reached: neither by a screen reader nor, in the browser, with the Tab key. */
export function InertView({ isInert, ...rest }: Props) {
  const reach = isInert ? { inert: true, 'aria-hidden': true } : undefined
  return <View {...rest} {...reach} />
}
