import type { RefObject } from 'react'
import type { View } from 'react-native'
import { captureRef } from 'react-native-view-shot'

/** A picture of what the view shows, as data URI of a JPEG of the given size. */
export function captureView(view: RefObject<View | null>, width: number, height: number): Promise<string> {
  return captureRef(view, { format: 'jpg', quality: 0.9, result: 'data-uri', width, height })
}
