import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react'
import { askUntilAnswered } from '@/chain/balances/askUntilAnswered'
import { autoSelectSuggestTokens, resetTokenBalances } from '@/chain/balances/balanceActions'
import { updateAccountBalances } from '@/chain/balances/updateAccountBalances'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { updateOfficialTokens, updateSuggestedTokens } from '@/chain/tokens/tokenActions'
import { Proxenta } from '@/constants/tokens'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import {
  selectMissingChainTokens,
  selectMissingSuggestedTokens,
  selectVisibleBalances,
} from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { useGetProxentaBalance } from './proxentaBalance'
import { tokensToAdd } from './tokensToAdd'

const report = (cause: unknown) => warn(ERROR_EVENTS.TOKENS, 'Home data not refreshed', cause)

/**
 * Keeps the balances and token lists of the selected account current while Home is mounted. Each effect
 * below answers to changes of its own: the network, its tokens, what the account may hold, what it lists.
 */
export function useTokenBalances() {
  const dispatch = useAppDispatch()
  const network = useAppSelector(selectSelectedNetwork)
  const { address } = useAppSelector(selectSelectedAccount)
  const officialTokens = useAppSelector(selectOfficialTokens)
  const missingTokens = useAppSelector(selectMissingSuggestedTokens)
  const visibleCount = useAppSelector(selectVisibleBalances).length
  // Some can be there before the account's first visit: a token that arrived, what another network told.
  const hasFirstRecords = useAppSelector(selectMissingChainTokens).length === 0
  const client = useSteadyMorvek()
  const { data: proxenta } = useGetProxentaBalance(address)
  const [failure, setFailure] = useState<string>()

  const genesisId = network.genesis.id
  // Right after a switch the client still reads the chain that was left.
  const isClientReady = client.genesis.id === genesisId
  const subject = `${genesisId} ${address}`

  /** Calls that come while it runs share its end. */
  const updateBalances = useMemo(() => {
    let running: Promise<void> | undefined
    const run = async () => {
      try {
        if (visibleCount > 0) await dispatch(updateAccountBalances(client, address))
        setFailure(undefined)
      } catch (cause) {
        setFailure(subject)
        throw cause
      } finally {
        running = undefined
      }
    }
    return (): Promise<void> => {
      running ??= run()
      return running
    }
  }, [dispatch, client, address, subject, visibleCount])

  const updateSuggested = useCallback(
    () => dispatch(updateSuggestedTokens(address, [...officialTokens, Proxenta], network)),
    [dispatch, address, officialTokens, network],
  )

  useEffect(() => {
    dispatch(updateOfficialTokens(network)).catch(report)
  }, [dispatch, network])

  const suggest = useEffectEvent(updateSuggested)
  const officialCount = officialTokens.length
  // biome-ignore lint/correctness/useExhaustiveDependencies: these say when to ask again
  useEffect(() => {
    suggest()
  }, [subject, officialCount])

  const addHeldTokens = useEffectEvent((tokens: string[]) => {
    dispatch(autoSelectSuggestTokens(address, tokens, network, client)).catch(report)
  })
  const candidates = tokensToAdd(missingTokens, proxenta?.formatted).join()
  // biome-ignore lint/correctness/useExhaustiveDependencies: another account or chain asks again
  useEffect(() => {
    if (visibleCount > 0 && candidates && isClientReady) addHeldTokens(candidates.split(','))
  }, [candidates, subject, isClientReady, visibleCount])

  useEffect(() => {
    // The records that this makes are what the next run reads.
    if (!hasFirstRecords) dispatch(resetTokenBalances)
    else if (isClientReady) return askUntilAnswered(updateBalances)
    return undefined
  }, [dispatch, hasFirstRecords, isClientReady, updateBalances])

  return { updateBalances, updateSuggested, hasFailed: failure === subject }
}
