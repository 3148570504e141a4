import { useDispatch, useSelector, useStore } from 'react-redux'
import type { AppStore } from './createAppStore'
import type { AppDispatch, RootState } from './types'

export const useAppDispatch = useDispatch.withTypes<AppDispatch>()
export const useAppSelector = useSelector.withTypes<RootState>()
/** For what must hold at the moment of an act, whatever was drawn last. */
export const useAppStore = useStore.withTypes<AppStore>()
