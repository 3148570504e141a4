import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { useCloudBackup } from '@/components/Cloud/useCloudBackup'
import { isIOS } from '@/platform/os'
import type { CloudWalletEntry } from '@/types'

/** On an iPhone, the backups in the user's iCloud, looked up whenever the screen comes into view. `onFound` must keep its identity. */
export function useCloudWallets(onFound?: () => void) {
  const cloud = useCloudBackup()
  const { isCloudAvailable, getAllWalletFromCloud } = cloud
  const [wallets, setWallets] = useState<CloudWalletEntry[]>([])
  const [isLoading, setIsLoading] = useState(false)

  useFocusEffect(
    useCallback(() => {
      if (!isIOS() || !isCloudAvailable) return
      let isInView = true
      setIsLoading(true)
      getAllWalletFromCloud()
        .catch(() => [])
        .then(found => {
          if (!isInView) return
          setWallets(found)
          if (found.length > 0) onFound?.()
        })
        .finally(() => setIsLoading(false))
      return () => {
        isInView = false
      }
    }, [isCloudAvailable, getAllWalletFromCloud, onFound]),
  )
  return { wallets, isLoading, ...cloud }
}
