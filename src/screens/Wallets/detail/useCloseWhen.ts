import { StackActions, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'

/** Takes this screen out of its stack, whichever screen or tab the user is looking at: he stays there. */
export function useCloseWhen(isGone: boolean) {
  const navigation = useNavigation()
  const { key } = useRoute()
  useEffect(() => {
    if (!isGone) return
    navigation.dispatch(state => ({ ...StackActions.pop(), source: key, target: state.key }))
  }, [isGone, navigation, key])
}
