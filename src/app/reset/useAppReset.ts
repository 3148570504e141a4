import { useCallback } from 'react'
import { forgetServerData } from '@/chain/clientPersister'
import { walletConnect } from '@/dapps/walletConnect/WalletConnect'
import { isAndroid } from '@/platform/os'
import { secureStore } from '@/platform/secureStore'
import { forgetLanguageChoice } from '@/screens/Wallets/welcome/useLanguageChoice'
import { useApplicationSecurity } from '@/security/ApplicationSecurityContext'
import { resetApp } from '@/store/actions/appActions'
import { CACHE_NFT_MEDIA_KEY, CACHE_NFT_METADATA_KEY } from '@/store/caches/openCache'
import { usePersistedCache } from '@/store/caches/PersistedCacheProvider'
import { usePersistedTheme } from '@/store/caches/PersistedThemeProvider'
import { useAppDispatch } from '@/store/hooks'
import { runAppReset } from './runAppReset'

/** Pictures of the user's NFTs lie in a cache that isn't encrypted. */
async function forgetPictures(): Promise<void> {
  const { Image } = await import('expo-image')
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()])
}

async function signOutOfDrive(): Promise<void> {
  if (isAndroid()) await (await import('@/platform/googleAccount')).googleAccount.signOut()
}

/** Gives the operation that brings the application back to its first start. It fails if any part did. */
export function useAppReset(): () => Promise<void> {
  const dispatch = useAppDispatch()
  const { resetApplication } = useApplicationSecurity()
  const { resetAllCaches, initAllCaches } = usePersistedCache()
  const { resetThemeCache, initThemeCache } = usePersistedTheme()

  return useCallback(
    () =>
      runAppReset({
        preparations: [
          () =>
            Promise.all([
              secureStore.delete(CACHE_NFT_MEDIA_KEY),
              secureStore.delete(CACHE_NFT_METADATA_KEY),
            ]),
          () => walletConnect.reset(),
          resetAllCaches,
          forgetPictures,
          resetThemeCache,
          // The next owner of the phone must not find the backups of this one.
          signOutOfDrive,
        ],
        resetApplication,
        completions: [
          forgetServerData,
          initAllCaches,
          initThemeCache,
          forgetLanguageChoice,
          async () => {
            if (!(await dispatch(resetApp()))) throw new Error('Failed to reset the application state')
          },
        ],
      }),
    [dispatch, resetApplication, resetAllCaches, initAllCaches, resetThemeCache, initThemeCache],
  )
}
