import { useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import { Routes } from '@/constants/routes'
import { randomUUID } from '@/platform/uuid'
import { withoutLogin } from '@/platform/webAddress'
import { useAppDispatch } from '@/store/hooks'
import { selectTabs } from '@/store/selectors/discoverySelectors'
import { openTab, setCurrentTab } from '@/store/slices/discoverySlice'
import type { AppThunk } from '@/store/types'

/** Makes the tab with this very address the current one, opening it if there is none. Gives its id. */
export const selectTabOf =
  (href: string, title: string): AppThunk<string> =>
  (dispatch, getState) => {
    const open = selectTabs(getState()).find(tab => tab.href === href)
    const id = open?.id ?? randomUUID()
    dispatch(open ? setCurrentTab(id) : openTab({ id, href, title }))
    return id
  }

interface Target {
  url: string
  title: string
  navigationFn?: (url: string) => void
}

/** The way to open a page inside the app. */
export function useBrowserTab() {
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const navigateWithTab = useCallback(
    ({ url: address, title, navigationFn }: Target) => {
      const url = withoutLogin(address)
      dispatch(selectTabOf(url, withoutLogin(title)))
      if (navigationFn) navigationFn(url)
      else navigation.navigate(Routes.BROWSER, { url })
    },
    [dispatch, navigation],
  )
  return { navigateWithTab }
}
