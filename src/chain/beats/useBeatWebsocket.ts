import { useEffect, useRef, useState } from 'react'
import { useAppState } from '@/platform/useAppState'
import { handleChangeNode } from '@/store/actions/networkActions'
import { useAppDispatch } from '@/store/hooks'
import { updateNodeError } from '@/store/slices/networkSlice'
import { refreshNFTs } from '@/store/slices/nftSlice'
import { AppStateType } from '@/types'
import { BeatSocket, type BeatSocketEvents } from './BeatSocket'

/** Hears of every new block while the application is in the foreground. */
export function useBeatWebsocket(nodeUrl: string, onBeat: BeatSocketEvents['onBeat']): void {
  const dispatch = useAppDispatch()
  const { currentState } = useAppState()
  const handler = useRef(onBeat)
  handler.current = onBeat

  const [socket] = useState(
    () =>
      new BeatSocket({
        onBeat: (...beat) => handler.current(...beat),
        onOpen: isResumed => {
          dispatch(updateNodeError(false))
          // Nobody will tell of the NFTs that came and went while the wallet was locked or in the background.
          if (!isResumed) dispatch(refreshNFTs({}))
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
