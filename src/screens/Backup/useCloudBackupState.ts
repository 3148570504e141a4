import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { useCloudBackup } from '@/components/Cloud/useCloudBackup'
import { useAppDispatch } from '@/store/hooks'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import { markBackup } from './markBackup'
import { useMarkBackup } from './useMarkBackup'

type Finding = 'unknown' | 'stored' | 'missing'

/** Whether the wallet's backup is in the cloud, asked whenever the screen comes into view. */
export function useCloudBackupState(rootAddress: string) {
  const { goBack } = useNavigation()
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
      found = (await getWalletByRootAddress(rootAddress)) ? 'stored' : 'missing'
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

  const remove = async () => {
    dispatch(setIsAppLoading(true))
    try {
      await deleteWallet(rootAddress)
      const left = await check()
      if (left === 'unknown') return
      mark({ isBackup: left === 'stored' })
      if (left === 'missing') goBack()
    } finally {
      dispatch(setIsAppLoading(false))
    }
  }
  return { isCloudAvailable, finding, isChecking, check, remove }
}
