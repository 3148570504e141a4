import { Image, type ImageProps } from 'expo-image'
import { useEffect } from 'react'
import { useLatest } from '../hooks/useLatest'
import { usePicture } from '../pictures/usePicture'

export type PictureProps = Omit<ImageProps, 'source' | 'placeholder'> & {
  /** A file of the wallet; goes before `uri`. */
  source?: number
  /** Any address, of strangers too: what could stop the phone, or leads into its own network, isn't drawn. */
  uri?: string
  /** A file of the wallet, shown until the picture is there, and in place of one that can't be drawn. */
  placeholder?: number
}

/** Draws every picture of the wallet: its own files, and what was judged before. */
export function Picture({ source, uri, placeholder, onError, onLoadEnd, ...rest }: PictureProps) {
  const { uri: address, error } = usePicture(source ? undefined : uri)
  const tell = useLatest((reason: string) => {
    onError?.({ error: reason })
    onLoadEnd?.()
  })
  useEffect(() => {
    if (error) tell.current(error)
  }, [error, tell])
  return (
    <Image
      source={source ?? (address ? { uri: address } : null)}
      placeholder={placeholder}
      // Files in the cache and data in addresses would be stored a second time.
      cachePolicy={address && /^(file|data):/.test(address) ? 'memory' : 'memory-disk'}
      recyclingKey={uri}
      {...rest}
      // What stands in for a picture loads too, and is no end of loading.
      onLoadEnd={source || address ? onLoadEnd : undefined}
      onError={source || address ? onError : undefined}
    />
  )
}
