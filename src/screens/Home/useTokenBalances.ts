import { useEffect, useMemo, useState } from 'react'
import { askUntilAnswered } from '@/chain/balances/askUntilAnswered'
import { resetTokenBalances } from '@/chain/balances/balanceActions'
import { updateAccountBalances } from '@/chain/balances/updateAccountBalances'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { useAppSelector, useAppStore } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import {
  selectMissingChainTokens,
  selectQskBalance,
  selectVisibleBalances,
} from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { useHeldTokens } from './useHeldTokens'

interface Failure {
  subject: string
  /** When the coin's balance had been read by then. */
  lastRead?: string
}

/** Keeps the balances and token lists of the selected account current while Home is mounted. */
export function useTokenBalances() {
  const { dispatch, getState } = useAppStore()
  const { genesis } = useAppSelector(selectSelectedNetwork)
  const { address } = useAppSelector(selectSelectedAccount)
  const visibleCount = useAppSelector(selectVisibleBalances).length
  const lastRead = useAppSelector(selectQskBalance)?.timeUpdated
  // Some can be there before the account's first visit: a token that arrived, what another network told.
  const hasFirstRecords = useAppSelector(selectMissingChainTokens).length === 0
  const client = useSteadyMorvek()
  const [failure, setFailure] = useState<Failure>()

  // Right after a switch the client still reads the chain that was left.
  const isClientReady = client.genesis.id === genesis.id
  const subject = `${genesis.id} ${address}`
  const held = useHeldTokens({ client, isClientReady, subject })

  /** Calls that come while it runs share its end. */
  const updateBalances = useMemo(() => {
    let running: Promise<void> | undefined
    const run = async () => {
      const before = selectQskBalance(getState())?.timeUpdated
      try {
        if (visibleCount > 0) await dispatch(updateAccountBalances(client, address))
        setFailure(undefined)
      } catch (cause) {
        setFailure({ subject, lastRead: before })
        throw cause
      } finally {
        running = undefined
      }
    }
    return (): Promise<void> => {
      running ??= run()
      return running
    }
  }, [dispatch, getState, client, address, subject, visibleCount])

  useEffect(() => {
    // The records that this makes are what the next run reads.
    if (!hasFirstRecords) dispatch(resetTokenBalances)
    else if (isClientReady) return askUntilAnswered(updateBalances)
    return undefined
  }, [dispatch, hasFirstRecords, isClientReady, updateBalances])

  return {
    ...held,
    updateBalances,
    subject,
    // Others refresh the balances too: after a payment, or with a new block.
    hasFailed: failure?.subject === subject && failure.lastRead === lastRead,
  }
}
