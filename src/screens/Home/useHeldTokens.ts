import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { askUntilAnswered } from '@/chain/balances/askUntilAnswered'
import { autoSelectSuggestTokens } from '@/chain/balances/balanceActions'
import { hasIndexer } from '@/chain/indexer'
import type { PublishedMorvek } from '@/chain/node/chainConnection'
import { updateSuggestedTokens } from '@/chain/tokens/tokenActions'
import { useTokenList } from '@/chain/tokens/useTokenList'
import { Proxenta } from '@/constants/tokens'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import {
  selectMissingSuggestedTokens,
  selectQskBalance,
  selectVisibleBalances,
} from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import { useGetProxentaBalance } from './proxentaBalance'
import { tokensToAdd } from './tokensToAdd'

/** A silent indexer must not hide for longer what is known already. */
const LONGEST_SEARCH = 10_000

/** Lists the tokens that the selected account turns out to hold. */
export function useHeldTokens(client: PublishedMorvek) {
  const dispatch = useAppDispatch()
  const network = useAppSelector(selectSelectedNetwork)
  const { address } = useAppSelector(selectSelectedAccount)
  const officialTokens = useAppSelector(selectOfficialTokens)
  const missingTokens = useAppSelector(selectMissingSuggestedTokens)
  const hasRecords = useAppSelector(selectVisibleBalances).length > 0
  const isUnread = useAppSelector(state => !selectQskBalance(state)?.timeUpdated)
  const { data: proxenta, isPending: isProxentaPending } = useGetProxentaBalance(address)
  const isListKnown = useTokenList()
  const subject = `${network.genesis.id} ${address}`
  // Right after a switch the client still reads the chain that was left.
  const isClientReady = client.genesis.id === network.genesis.id

  const updateSuggested = useCallback(
    () => dispatch(updateSuggestedTokens(address, [...officialTokens, Proxenta], network)),
    [dispatch, address, officialTokens, network],
  )
  const [suggestedFor, setSuggestedFor] = useState<string>()
  const suggest = useEffectEvent(async () => {
    const hasAnswer = await updateSuggested()
    // Tokens that nobody told of would be missing until the next visit.
    if (!hasAnswer && hasIndexer(network)) throw new Error('The indexer names no tokens')
    if (isListKnown) setSuggestedFor(subject)
  })
  const officialCount = officialTokens.length
  // biome-ignore lint/correctness/useExhaustiveDependencies: these say when to ask again
  useEffect(() => {
    return askUntilAnswered(suggest)
  }, [subject, officialCount, isListKnown])

  const candidates = tokensToAdd(missingTokens, proxenta?.formatted).join()
  const [triedFor, setTriedFor] = useState<string>()
  const addHeld = useEffectEvent(async () => {
    const tokens = candidates.split(',')
    // A failed try finds nothing: it is no reason yet to show a total without them.
    await dispatch(autoSelectSuggestTokens(address, tokens, network, client))
    setTriedFor(`${subject} ${tokens}`)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: another account or chain asks again
  useEffect(() => {
    return hasRecords && candidates && isClientReady ? askUntilAnswered(addHeld) : undefined
  }, [candidates, subject, isClientReady, hasRecords])

  // Of an account that is known already, what it had is shown at once.
  const [newcomer, setNewcomer] = useState<string>()
  const hasEnded =
    suggestedFor === subject &&
    !isProxentaPending &&
    (candidates === '' || triedFor === `${subject} ${candidates}`)
  useEffect(() => {
    if (isUnread) return setNewcomer(subject)
    if (!isListKnown) return undefined
    const timer = setTimeout(setNewcomer, hasEnded ? 0 : LONGEST_SEARCH, undefined)
    return () => clearTimeout(timer)
  }, [isUnread, subject, isListKnown, hasEnded])

  return { updateSuggested, isSearching: isListKnown && newcomer === subject }
}
