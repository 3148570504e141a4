import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'

/**
 * A transaction is prepared for one account on one chain. The tabs let the user go to another one meanwhile: what
 * was entered for the first must not be sent from there. `leave` closes the screen, and the steps below it.
 */
export function useLeaveOnSwitch(leave: () => void): void {
  const navigation = useNavigation()
  const { key } = useRoute()
  const { address } = useAppSelector(selectSelectedAccount)
  const { genesis } = useAppSelector(selectSelectedNetwork)
  const place = `${genesis.id} ${address}`
  const [start] = useState(place)
  const hasMoved = place !== start
  const onMoved = useEffectEvent(() => {
    // The steps below it go with the last one.
    const isLast = navigation.getState()?.routes.at(-1)?.key === key
    if (isLast) leave()
  })
  // The network can also change on a screen above this one.
  const isFocused = useIsFocused()
  // biome-ignore lint/correctness/useExhaustiveDependencies: coming back is another reason to look
  useEffect(() => {
    if (hasMoved) onMoved()
  }, [hasMoved, isFocused])
}
