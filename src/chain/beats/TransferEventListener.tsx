import { useEffect, useRef } from 'react'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { useHeardBlocks, useMorvek } from '../node/LinkraContextProvider'
import { processBeat } from './processBeat'
import type { BeatContext } from './reconcileTransfers'
import { useBeatWebsocket } from './useBeatWebsocket'

/** Keeps the unlocked wallet in step with the chain. Draws nothing. */
export function TransferEventListener({ openNfts }: Pick<BeatContext, 'openNfts'>): null {
  const dispatch = useAppDispatch()
  const { currentUrl } = useAppSelector(selectSelectedNetwork)
  const client = useMorvek()
  const hearBlock = useHeardBlocks()
  const morvek = useRef(client)
  morvek.current = client

  const isListening = useRef(true)
  useEffect(() => {
    isListening.current = true
    return () => {
      isListening.current = false
    }
  }, [])

  useBeatWebsocket(currentUrl, (beat, nodeUrl) => {
    // One that another block has replaced is no head.
    if (!beat.obsolete) hearBlock(beat, nodeUrl)
    dispatch(
      processBeat(beat, {
        getMorvek: () => morvek.current,
        isListening: () => isListening.current,
        openNfts,
      }),
    ).catch(cause => error(ERROR_EVENTS.TOKENS, cause))
  })
  return null
}
