import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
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
  selectBalanceForToken,
  selectMissingSuggestedTokens,
  selectQskBalance,
  selectVisibleBalances,
} from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectB4ltAddress, selectOfficialTokens, selectR3apAddress } from '@/store/selectors/tokenSelectors'
import { useGetProxentaBalance } from './proxentaBalance'
import { tokensToAdd } from './tokensToAdd'

/** A silent indexer must not hide for longer what is known already. */
const LONGEST_SEARCH = 10_000

interface Options {
  client: PublishedMorvek
  isClientReady: boolean
  /** The selected network and account. */
  subject: string
}

/** Lists the tokens that the selected account turns out to hold. */
export function useHeldTokens({ client, isClientReady, subject }: Options) {
  const dispatch = useAppDispatch()
  const network = useAppSelector(selectSelectedNetwork)
  const { address } = useAppSelector(selectSelectedAccount)
  const officialTokens = useAppSelector(selectOfficialTokens)
  const missingTokens = useAppSelector(selectMissingSuggestedTokens)
  const hasRecords = useAppSelector(selectVisibleBalances).length > 0
  const isUnread = useAppSelector(state => !selectQskBalance(state)?.timeUpdated)
  // The coin can have been read from another network. The DAO's tokens have an address of their own here; other chains
  // may lack them for good.
  const isPartlyUnread = useAppSelector(
    state =>
      hasIndexer(network) &&
      [selectR3apAddress(state), selectB4ltAddress(state)].some(token => {
        const record = selectBalanceForToken(state, token)
        return !record || (!record.isHidden && record.timeUpdated === '')
      }),
  )
  const { data: proxenta, isPending: isProxentaPending } = useGetProxentaBalance(address)
  const isListKnown = useTokenList()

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
    !isPartlyUnread &&
    suggestedFor === subject &&
    !isProxentaPending &&
    (candidates === '' || triedFor === `${subject} ${candidates}`)
  // Before anything is drawn: a wrong sum must not even flash.
  useLayoutEffect(() => {
    if (isUnread || isPartlyUnread) setNewcomer(subject)
  }, [isUnread, isPartlyUnread, subject])
  useEffect(() => {
    if (isUnread || !isListKnown) return undefined
    const end = () => setNewcomer(current => (current === subject ? undefined : current))
    const timer = setTimeout(end, hasEnded ? 0 : LONGEST_SEARCH)
    return () => clearTimeout(timer)
  }, [isUnread, subject, isListKnown, hasEnded])

  return { updateSuggested, isSearching: isListKnown && newcomer === subject }
}
