/*
 * Wraps the application in the autolock, except on Android, where the children are drawn as they
 * are. The lock covers the screen through the loading flag in the store.
 */
import { type ReactNode, useCallback } from 'react'
import { isAndroid } from '@/platform/os'
import { AutoLockProvider } from '@/security/AutoLockProvider'
import { useAppDispatch } from '@/store/hooks'
import { setIsAppLoading } from '@/store/slices/cacheSlice'

export function PlatformAutolock({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch()
  // Kept stable between renders, so the provider doesn't get a new callback each time.
  const cover = useCallback((isLoading: boolean) => void dispatch(setIsAppLoading(isLoading)), [dispatch])
  return isAndroid() ? children : <AutoLockProvider setIsAppLoading={cover}>{children}</AutoLockProvider>
}
