/*
 * Gives a screen the operations on the cloud backups and tells whether the cloud can be used now.
 * Each operation first waits for the store, which is loaded once per set of operations, and then
 * passes the call on to it. Where the cloud is offered, the effect asks for its availability on
 * mount, and that already starts the loading.
 */
import { useEffect, useMemo, useState } from 'react'
import { isIOS } from '@/platform/os'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectGoogleDriveBackupEnabled } from '@/store/selectors/cacheSelectors'
import type { CloudWalletBackup } from '@/types'
import type { CloudStore, Track } from './CloudStore'

/** Loaded with the first use: the first screen has other things to do. */
async function openStore(track: Track): Promise<CloudStore> {
  const [{ createCloudStore }, { openCloud }] = await Promise.all([
    import('./CloudStore'),
    import('./openCloud'),
  ])
  return createCloudStore(await openCloud(), track)
}

/** Whether this phone's cloud is spoken of at all. */
export function useIsCloudOffered(): boolean {
  const isDriveEnabled = useAppSelector(selectGoogleDriveBackupEnabled)
  // The Google Drive setting counts only off iOS; iOS offers its cloud whatever the setting says.
  return isIOS() || isDriveEnabled
}

/** The backups that the user's cloud account holds, one for each wallet. */
export function useCloudBackup() {
  const track = useAnalyticTracking()
  const isOffered = useIsCloudOffered()
  const [isCloudAvailable, setIsCloudAvailable] = useState(false)

  // Kept between renders so that the functions stay the same for effects that depend on them. A
  // new `track` makes new operations with a store of their own, and the effect below asks again.
  const operations = useMemo(() => {
    let opening: Promise<CloudStore> | undefined
    const open = () => {
      // The promise is kept and not its result, so calls that come while the store is loading
      // share that one load.
      opening ??= openStore(track)
      return opening
    }
    return {
      isAvailable: async () => (await open()).isAvailable(),
      saveWalletToCloud: async (backup: CloudWalletBackup) => (await open()).saveWalletToCloud(backup),
      getAllWalletFromCloud: async () => (await open()).getAllWalletFromCloud(),
      getWalletByRootAddress: async (rootAddress: string) =>
        (await open()).getWalletByRootAddress(rootAddress),
      getSalt: async (rootAddress: string) => (await open()).getSalt(rootAddress),
      getIV: async (rootAddress: string) => (await open()).getIV(rootAddress),
      deleteWallet: async (rootAddress: string) => (await open()).deleteWallet(rootAddress),
      googleAccountSignOut: async () => (await open()).googleAccountSignOut(),
    }
  }, [track])

  useEffect(() => {
    // An answer that comes after unmounting, or after the offer or the operations changed, is
    // dropped; a late true could otherwise overwrite the false of a cloud no longer offered.
    let isCurrent = true
    const tell = (isAvailable: boolean) => isCurrent && setIsCloudAvailable(isAvailable)
    // A rejection, such as a module that fails to load, counts as not available.
    if (isOffered) operations.isAvailable().then(tell, () => tell(false))
    else tell(false)
    return () => {
      isCurrent = false
    }
  }, [isOffered, operations])

  return { isCloudAvailable, ...operations }
}
