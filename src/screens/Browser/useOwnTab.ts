import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useStore } from 'react-redux'
import { selectTabOf } from '@/components/DApps/useBrowserTab'
import { useAppDispatch } from '@/store/hooks'
import type { RootState } from '@/store/reducer'
import { selectTabs } from '@/store/selectors/discoverySelectors'
import { setCurrentTab } from '@/store/slices/discoverySlice'

/**
 * Every page has a tab of its own, however the browser was opened. It is the current one while the page is on
 * view: other browsers may be open elsewhere in the application.
 */
export function useOwnTab(url: string | undefined) {
  const dispatch = useAppDispatch()
  const { getState } = useStore<RootState>()
  const isFocused = useIsFocused()
  const own = useRef<string>(undefined)
  useEffect(() => {
    if (!isFocused || !url) return
    const isOpen = selectTabs(getState()).some(({ id }) => id === own.current)
    if (own.current && isOpen) dispatch(setCurrentTab(own.current))
    else own.current = dispatch(selectTabOf(url, new URL(url).host))
  }, [isFocused, url, dispatch, getState])
}
