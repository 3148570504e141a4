import type { EncryptedStorageHandle } from '@/security/SecurityState'
import { type BrowserTab, ERROR_EVENTS } from '@/types'
import { CryptoUtils } from '@/utils/CryptoUtils'
import { error } from '@/utils/logger'

const PREFIX = 'tab:'

/**
 * Pictures of the browser's pages, one entry for each tab. They would be the largest part of the state,
 * which every unlock reads whole.
 */
export const tabPictures = {
  /** Nothing when there is none, or it can't be read any more. */
  get({ instance, encryptionKey }: EncryptedStorageHandle, tabId: string): string | undefined {
    const text = instance.getString(PREFIX + tabId)
    if (!text) return undefined
    try {
      return JSON.parse(CryptoUtils.decryptState(text, encryptionKey))
    } catch {
      return undefined
    }
  },

  set({ instance, encryptionKey }: EncryptedStorageHandle, tabId: string, picture: string): void {
    instance.set(PREFIX + tabId, CryptoUtils.encryptState(picture, encryptionKey))
  },

  /** Deletes the pictures of all other tabs. */
  keepOnly({ instance }: EncryptedStorageHandle, tabs: readonly BrowserTab[]): void {
    const kept = new Set(tabs.map(tab => PREFIX + tab?.id))
    for (const key of instance.getAllKeys()) {
      if (key.startsWith(PREFIX) && !kept.has(key)) instance.delete(key)
    }
  },
}

/** The tabs without the pictures that earlier versions kept in them: each has an entry of its own by then. */
export function movePictures(images: EncryptedStorageHandle, tabs: BrowserTab[]): BrowserTab[] {
  if (!tabs.some(tab => tab?.preview)) return tabs
  return tabs.map(tab => {
    if (!tab?.preview) return tab
    const { preview, ...rest } = tab
    try {
      // One that is there already is newer.
      if (!tabPictures.get(images, tab.id)) tabPictures.set(images, tab.id, preview)
      return tabPictures.get(images, tab.id) ? rest : tab
    } catch (cause) {
      // No room, most likely: it stays where it is, and is tried again at the next start.
      error(ERROR_EVENTS.DAPP, "A tab's picture was not moved: ", cause)
      return tab
    }
  })
}
