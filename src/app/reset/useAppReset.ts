/*
 * Puts together the steps of a full reset and hands them to runAppReset. Caches, keys and outside
 * sessions go first, while the wallet still exists; then the wallet is erased; then the caches are
 * set up again and the store is reset. Steps return their promises so that their failures count,
 * except for the notification topics, which are left to themselves.
 */
import { useCallback } from 'react'
import { useStore } from 'react-redux'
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
import { selectNotificationFeautureEnabled } from '@/store/selectors/preferenceSelectors'
import type { RootState } from '@/store/types'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { runAppReset } from './runAppReset'

/** Pictures of the user's NFTs lie in a cache that isn't encrypted. */
async function forgetPictures(): Promise<void> {
  // The module is loaded only when a reset runs; if loading it fails, that counts as a failure of
  // this step.
  await (await import('@/platform/pictureCache')).clearPictureCache()
}

async function signOutOfDrive(): Promise<void> {
  if (isAndroid()) await (await import('@/platform/googleAccount')).googleAccount.signOut()
}

/**
 * Its caller doesn't await it, so a failure has to be caught in here or it would become an
 * unhandled rejection.
 */
async function removePushTags(): Promise<void> {
  try {
    await (await import('@/store/pushService')).removeAllTags()
  } catch (cause) {
    warn(ERROR_EVENTS.ONE_SIGNAL, 'The topics of notifications remain', cause)
  }
}

/** Gives the operation that brings the application back to its first start. It fails if any part did. */
export function useAppReset(): () => Promise<void> {
  const dispatch = useAppDispatch()
  // The state is read when the reset runs, not subscribed to, so the callback keeps its identity
  // while the state changes.
  const { getState } = useStore<RootState>()
  const { resetApplication } = useApplicationSecurity()
  const { resetAllCaches, initAllCaches } = usePersistedCache()
  const { resetThemeCache, initThemeCache } = usePersistedTheme()

  return useCallback(
    () =>
      runAppReset({
        preparations: [
          () => {
            // Nothing waits for the service: it may never answer.
            if (selectNotificationFeautureEnabled(getState())) void removePushTags()
          },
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
            // resetApp tells of a failure by a falsy result, whereas a step has to throw for the
            // reset to count as failed.
            if (!(await dispatch(resetApp()))) throw new Error('Failed to reset the application state')
          },
        ],
      }),
    [dispatch, getState, resetApplication, resetAllCaches, initAllCaches, resetThemeCache, initThemeCache],
  )
}
