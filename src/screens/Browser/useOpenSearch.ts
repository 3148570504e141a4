import { useNavigation } from '@react-navigation/native'
import { useMemo } from 'react'
import { useOpenInTab } from '@/components/hooks/useOpenInTab'
import { Routes } from '@/constants/routes'

/** Opens the search in the tab that has it. Nothing where the application has none. */
export function useOpenSearch(): (() => void) | undefined {
  const navigation = useNavigation()
  const openInTab = useOpenInTab()
  return useMemo(() => {
    const tabs = navigation.getParent()?.getState()?.routeNames ?? []
    return tabs.some(name => name === Routes.DISCOVER_STACK)
      ? () => openInTab('DiscoverStack', Routes.DISCOVER_SEARCH)
      : undefined
  }, [navigation, openInTab])
}
