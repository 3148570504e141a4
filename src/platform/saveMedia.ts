import { Platform } from 'react-native'
import { isIOS } from './os'

export interface MediaFile {
  /** A web address or a data URL. */
  url: string
  /** What the file is called; without an ending. */
  name: string
  extension: string
  mime: string
  /** Told the share that has come, from 0 to 1. */
  onProgress: (share: number) => void
  signal: AbortSignal
}

/** From version 10 (level 29) on, Android lets an app add files without being allowed to. */
const needsPermission = () => isIOS() || Number(Platform.Version) < 29

/** Puts a picture or video where the user's own ones are. Fails when that isn't possible, or was stopped. */
export async function saveMedia({
  url,
  name,
  extension,
  mime,
  onProgress,
  signal,
}: MediaFile): Promise<void> {
  const { default: files } = await import('react-native-blob-util')
  const path = `${files.fs.dirs.CacheDir}/${Date.now()}.${extension}`
  try {
    const [, parameters, text = ''] = /^data:([^,]*),(.*)$/s.exec(url) ?? []
    if (parameters !== undefined) {
      if (parameters.endsWith(';base64')) await files.fs.writeFile(path, text, 'base64')
      else await files.fs.writeFile(path, decodeURIComponent(text), 'utf8')
    } else {
      const download = files.config({ path }).fetch('GET', url)
      signal.addEventListener('abort', () => void download.cancel())
      const answer = await download.progress((received, total) => {
        if (total > 0) onProgress(received / total)
      })
      const { status } = answer.info()
      if (status !== 200) throw new Error(`Status ${status}`)
    }
    if (signal.aborted) throw new Error('Stopped')
    const { Asset, requestPermissionsAsync } = await import('expo-media-library')
    if (needsPermission() && !(await requestPermissionsAsync(true)).granted) {
      throw new Error('Not allowed to save')
    }
    if (isIOS()) await Asset.create(`file://${path}`)
    else {
      await files.MediaCollection.copyToMediaStore(
        { name, parentFolder: '', mimeType: mime },
        'Download',
        path,
      )
    }
  } finally {
    await files.fs.unlink(path).catch(() => {})
  }
}
