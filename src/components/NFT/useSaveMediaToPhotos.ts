/*
 * Gives a long-press menu its item and its action, and reports how far a download has come. Each
 * save has its own `AbortController`, kept in a ref, and its signal decides whether that save may
 * still touch the screen.
 */
import { useEffect, useMemo, useRef, useState } from 'react'
import { useI18nContext } from '@/i18n'
import { showAlert } from '@/platform/alert'
import { ERROR_EVENTS, NFTMediaType, type ResolvedNftMedia } from '@/types'
import { warn } from '@/utils/logger'
import type { LongPressItem } from '../SwipeableRow/LongPressProvider'
import { mediaFile } from './mediaFile'

/** Saves the media to the device. Leaving the screen, or saving again, ends the download under way. */
export function useSaveMediaToPhotos(media?: ResolvedNftMedia, name = 'Nembra NFT') {
  const { LL } = useI18nContext()
  const [progress, setProgress] = useState(0)
  const running = useRef<AbortController>(undefined)
  // Reads the ref at unmount, so it ends the latest download and not the one known at mount.
  useEffect(() => () => running.current?.abort(), [])

  const LongPressItems = useMemo(
    (): LongPressItem[] => [
      {
        title: LL.SAVE_IMAGE_ON_DEVICE(),
        subtitle: LL.SAVE_IMAGE_ON_DEVICE_SUBTITLE(),
        systemIcon: 'square.and.arrow.down',
      },
    ],
    [LL],
  )

  const onLongPressImage = async () => {
    if (!media?.image) return
    running.current?.abort()
    const download = new AbortController()
    running.current = download
    // An aborted save stays silent; otherwise it would reset the progress of the one that replaced
    // it, or raise an alert after the screen is gone.
    const tell = (title: string, message: string) => {
      if (download.signal.aborted) return
      setProgress(0)
      showAlert(title, message, [{ text: LL.COMMON_BTN_OK() }])
    }
    try {
      // Loaded inside the `try`, so a module that fails to load ends in the same alert as a type
      // that `mediaFile` refuses.
      const { saveMedia } = await import('@/platform/saveMedia')
      await saveMedia({
        ...mediaFile(media.mime, name),
        url: media.image,
        signal: download.signal,
        // Only films report progress; for pictures it stays at 0, and `NFTMedia` then draws no
        // bar.
        onProgress: share => {
          if (media.mediaType === NFTMediaType.VIDEO && !download.signal.aborted) setProgress(share)
        },
      })
      tell(LL.NFT_ALERT_IMAGE_SAVED_TITLE(), LL.NFT_ALERT_IMAGE_SAVED_MSG())
    } catch (cause) {
      warn(ERROR_EVENTS.NFT, 'Media not saved', cause)
      tell(LL.SAVE_MEDIA_ERROR_TITLE(), LL.SAVE_MEDIA_ERROR_SUBTITLE())
    }
  }
  return { LongPressItems, onLongPressImage, progress }
}
