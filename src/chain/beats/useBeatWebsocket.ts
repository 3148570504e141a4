import { useEffect, useRef, useState } from 'react'
import { handleChangeNode } from '@/chain/node/handleChangeNode'
import { useAppState } from '@/platform/useAppState'
import { useAppDispatch } from '@/store/hooks'
import { updateNodeError } from '@/store/slices/networkSlice'
import { refreshNFTs } from '@/store/slices/nftSlice'
import { AppStateType } from '@/types'
import { BeatSocket, type BeatSocketEvents } from './BeatSocket'

/** Hears of every new block while the application is in the foreground. */
export function useBeatWebsocket(
  nodeUrl: string,
  /** `onMissed`: blocks went by unheard since the last connection. */
  { onBeat, onMissed }: Pick<BeatSocketEvents, 'onBeat'> & { onMissed: () => void },
): void {
  const dispatch = useAppDispatch()
  const { currentState } = useAppState()
  const handlers = useRef({ onBeat, onMissed })
  handlers.current = { onBeat, onMissed }
  const hasOpened = useRef(false)

  const [socket] = useState(
    () =>
      new BeatSocket({
        onBeat: (...beat) => handlers.current.onBeat(...beat),
        onOpen: isResumed => {
          dispatch(updateNodeError(false))
          // Nobody will tell of the NFTs that came and went while the wallet was locked or in the background.
          if (!isResumed) {
            dispatch(refreshNFTs({}))
            // Home asks for the first balances.
            if (hasOpened.current) handlers.current.onMissed()
          }
          hasOpened.current = true
        },
        onPersistentError: () => {
          dispatch(updateNodeError(true))
          dispatch(handleChangeNode())
        },
      }),
  )

  const url = currentState === AppStateType.ACTIVE ? nodeUrl : undefined
  useEffect(() => {
    socket.follow(url)
    return () => socket.follow(undefined)
  }, [socket, url])
}
