/*
 * Offers two ways to the same screen of backups: the list that `useCloudWallets` has looked up on
 * an iPhone, or a lookup in Google Drive that starts only when `openDrive` is called.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Routes } from '@/constants/routes'
import { isAndroid } from '@/platform/os'
import { useCloudWallets } from './useCloudWallets'

/** The way from the import screen to the backups in the cloud. */
export function useCloudImport() {
  const { navigate } = useNavigation()
  const { wallets, isLoading, isCloudAvailable, getAllWalletFromCloud, googleAccountSignOut } =
    useCloudWallets()
  const [isDriveLoading, setIsDriveLoading] = useState(false)

  return {
    offersList: wallets.length > 0,
    isListLoading: isLoading,
    openList: () => navigate(Routes.IMPORT_FROM_CLOUD, { wallets }),
    isDriveOffered: isAndroid() && isCloudAvailable,
    isDriveLoading,
    async openDrive() {
      setIsDriveLoading(true)
      try {
        const found = await getAllWalletFromCloud()
        // This call's result goes along directly; it doesn't enter `wallets`.
        if (found.length > 0) navigate(Routes.IMPORT_FROM_CLOUD, { wallets: found })
        // The user may have meant another account.
        else await googleAccountSignOut()
      } finally {
        // Runs after a failure too, which still reaches the caller of `openDrive`.
        setIsDriveLoading(false)
      }
    },
  }
}
