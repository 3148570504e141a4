/*
 * Links the block stream to the store while it is mounted. Each beat goes to `processBeat`, and to
 * the head listeners unless it is obsolete; when beats were missed, the balances are read again
 * until that succeeds. Refs carry the current client and the mounted state into work that outlasts
 * a render.
 */
import { useEffect, useRef } from 'react'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import type { AppThunk } from '@/store/types'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { useForgetRefused } from '../activities/refusedTransactions'
import { askUntilAnswered } from '../balances/askUntilAnswered'
import { type BalanceClient, updateAccountBalances } from '../balances/updateAccountBalances'
import { useHeardBlocks, useMorvek } from '../node/LinkraContextProvider'
import { processBeat } from './processBeat'
import type { BeatContext } from './reconcileTransfers'
import { useBeatWebsocket } from './useBeatWebsocket'

/** Of the account and the network that are selected by then. */
const refreshSelected =
  (client: BalanceClient): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(updateAccountBalances(client, selectSelectedAccount(getState()).address))

/** Keeps the unlocked wallet in step with the chain. Draws nothing. */
export function TransferEventListener({ openNfts }: Pick<BeatContext, 'openNfts'>): null {
  const dispatch = useAppDispatch()
  const { currentUrl } = useAppSelector(selectSelectedNetwork)
  const client = useMorvek()
  const hearBlock = useHeardBlocks()
  const morvek = useRef(client)
  morvek.current = client

  const isListening = useRef(true)
  const stopAsking = useRef(() => {})
  useEffect(() => {
    // Set again here because React may run the cleanup and then the effect once more, as Strict
    // Mode does in development.
    isListening.current = true
    return () => {
      isListening.current = false
      stopAsking.current()
    }
  }, [])

  useForgetRefused()
  useBeatWebsocket(currentUrl, {
    onBeat: (beat, nodeUrl) => {
      // One that another block has replaced is no head.
      if (!beat.obsolete) hearBlock(beat, nodeUrl)
      // Obsolete beats are passed on as well; only the head listeners are spared them.
      dispatch(
        processBeat(beat, {
          getMorvek: () => morvek.current,
          isListening: () => isListening.current,
          openNfts,
        }),
      ).catch(cause => error(ERROR_EVENTS.TOKENS, cause))
    },
    onMissed: () => {
      // Ends the former series first, so that two don't retry side by side.
      stopAsking.current()
      // The ref and the selection are read at each attempt, so a retry after a switch asks for the
      // new account with the new client.
      stopAsking.current = askUntilAnswered(() => dispatch(refreshSelected(morvek.current)))
    },
  })
  return null
}
