import { Share } from 'react-native'
import { isIOS } from './os'

/** The system's dialog. Android takes a link only as part of the text. */
export async function shareLink(title: string, url: string): Promise<void> {
  await Share.share(isIOS() ? { message: title, url } : { message: title === url ? url : `${title}\n${url}` })
}
