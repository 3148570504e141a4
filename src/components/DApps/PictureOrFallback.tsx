import { type ReactNode, useState } from 'react'
import picture from '@/Assets/Img/dapp-fallback.png'
import { Picture } from '@/design/components/Picture'

interface Props {
  /** None where nobody knows an address for it. */
  uri?: string
  /** Of a picture that the application holds; goes before `uri`. */
  source?: number
  size: number
  borderRadius?: number
  /** In place of the built-in picture. */
  fallback?: ReactNode
  testID?: string
}

/** The icon of a site. One that didn't load isn't asked for again. */
export function PictureOrFallback({ uri, source, size, borderRadius, fallback, testID }: Props) {
  // By address: a list uses its rows for other sites later.
  const [failed, setFailed] = useState<unknown>()
  const wanted = source ?? uri
  const hasFailed = !wanted || wanted === failed
  if (hasFailed && fallback) return fallback
  return (
    <Picture
      source={hasFailed ? picture : source}
      uri={uri}
      onError={() => setFailed(wanted)}
      contentFit="contain"
      style={{ width: size, height: size, borderRadius }}
      testID={testID}
    />
  )
}
