import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { useCloudBackup } from '@/components/Cloud/useCloudBackup'
import { useAppDispatch } from '@/store/hooks'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import { markBackup } from './markBackup'
import { useMarkBackup } from './useMarkBackup'

type Finding = 'unknown' | 'stored' | 'unreadable' | 'missing'

/** Whether the wallet's backup is in the cloud, asked whenever the screen comes into view. */
export function useCloudBackupState(rootAddress: string) {
  const dispatch = useAppDispatch()
  const mark = useMarkBackup(rootAddress)
  const { isCloudAvailable, getWalletByRootAddress, deleteWallet } = useCloudBackup()
  const [finding, setFinding] = useState<Finding>('unknown')
  const [isChecking, setIsChecking] = useState(false)
  const latest = useRef(0)

  const check = useCallback(async (): Promise<Finding> => {
    latest.current += 1
    const own = latest.current
    setIsChecking(true)
    let found: Finding = 'unknown'
    try {
      const entry = await getWalletByRootAddress(rootAddress)
      if (entry === 'unreadable') found = entry
      else found = entry ? 'stored' : 'missing'
      // Another phone may have made or deleted it. A failed check proves nothing.
      dispatch(markBackup(rootAddress, { isBackup: found === 'stored' }))
    } catch {
      // The user has been told.
    }
    if (own === latest.current) {
      setFinding(found)
      setIsChecking(false)
    }
    return found
  }, [dispatch, getWalletByRootAddress, rootAddress])

  useFocusEffect(
    useCallback(() => {
      if (isCloudAvailable) void check()
    }, [isCloudAvailable, check]),
  )

  /** True once the cloud holds no backup any more. */
  const remove = async (): Promise<boolean> => {
    dispatch(setIsAppLoading(true))
    try {
      if (await deleteWallet(rootAddress)) {
        const left = await check()
        if (left !== 'unknown') mark({ isBackup: left === 'stored' })
        return left === 'missing'
      }
    } finally {
      dispatch(setIsAppLoading(false))
    }
    // It may have gone all the same. The row waits for that, not the user.
    void check()
    return false
  }
  return { isCloudAvailable, finding, isChecking, check, remove }
}
