/*
 * Watches the selected account and network, and when either changes cuts the navigation stack back
 * to the history screen. A ref remembers the last pair seen, so the first render and unrelated
 * renders leave the stack alone.
 */
import { CommonActions, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { Routes } from '@/constants/routes'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'

/** Details of one account's activity must not stay open once another account or network is selected. */
export function useResetActivityStack() {
  const navigation = useNavigation()
  const address = useAppSelector(selectSelectedAccount).address.toLowerCase()
  const { id } = useAppSelector(selectSelectedNetwork)
  // Lower-cased address, so the same account in another letter case is no change.
  const shown = `${id} ${address}`
  const last = useRef(shown)

  const goToHistory = useEffectEvent(() => {
    const state = navigation.getState()
    // With three routes and the history second, index is 1 and the third is dropped. Without a
    // history route, or with it already on top, nothing is dispatched.
    const index = state?.routes.findIndex(({ name }) => name === Routes.HISTORY) ?? -1
    if (!state || index < 0 || state.routes.length === index + 1) return
    // With their keys, so that they stay mounted.
    const routes = state.routes.slice(0, index + 1).map(({ key, name, params }) => ({ key, name, params }))
    navigation.dispatch(CommonActions.reset({ index, routes }))
  })
  useEffect(() => {
    if (last.current === shown) return
    last.current = shown
    goToHistory()
  }, [shown])
}
