/*
 * Runs the clauses of a transaction or simulation against a state. `executeClauses` works on a
 * child state and hands the gas left by each clause to the next; `executeClause` moves the coins,
 * then calls the contract if there is one. Reverts come back as results rather than exceptions,
 * and they leave the given state as it was.
 */
import { AbiCoder } from 'ethers'
import { type CoinTransfer, type Contract, type EventLog, type Interpretation, Revert } from './contract'
import { coinKey, type State } from './State'

export interface ExecutableClause {
  to: string | null
  value: bigint
  data: string
}

export interface ClauseResult {
  data: string
  events: EventLog[]
  transfers: CoinTransfer[]
  interpretations: Interpretation[]
  gasUsed: number
  reverted: boolean
  vmError: string
  revertReason?: string
  contractAddress: string | null
}

export interface Execution {
  caller: string
  contracts: ReadonlyMap<string, Contract>
  /** For the clauses alone: what a transaction costs before they run is already taken off. */
  gas: number
  /** Makes the first clause revert for this reason. */
  forcedRevert?: string
  /** Where a deployed contract would stand. */
  newAddress?: (clauseIndex: number) => string
}

const INSUFFICIENT_BALANCE = 'insufficient balance for transfer'
const ERROR_SELECTOR = '0x08c379a0'

/** All or nothing: changes `state` only when every clause goes through. Stops at the first that reverts. */
export function executeClauses(state: State, clauses: ExecutableClause[], run: Execution): ClauseResult[] {
  const trial = state.child()
  const results: ClauseResult[] = []
  let gas = run.gas
  for (const [index, clause] of clauses.entries()) {
    // Each clause gets only what is left: of 100,000 gas, a call costing 30,000 leaves 70,000.
    const result = executeClause(trial, clause, { ...run, gas }, index)
    results.push(result)
    gas -= result.gasUsed
    if (result.reverted) return results
  }
  trial.commit()
  return results
}

/**
 * Execution stops at the first revert, so the failed clause is the last result. A contract's own
 * revert text lands in `revertReason` and cannot match here.
 */
export const lacksBalance = (results: ClauseResult[]) => results.at(-1)?.vmError === INSUFFICIENT_BALANCE

function executeClause(state: State, clause: ExecutableClause, run: Execution, index: number): ClauseResult {
  const { caller, contracts, gas } = run
  const contract = clause.to ? contracts.get(clause.to) : undefined
  const cost = contract && clause.data !== '0x' ? contract.cost(clause.data) : 0
  const result: ClauseResult = {
    data: '0x',
    events: [],
    transfers: [],
    interpretations: [],
    gasUsed: Math.min(cost, gas),
    reverted: false,
    vmError: '',
    contractAddress: null,
  }
  // Keeps the gas used but drops events and interpretations that a handler gave before it threw.
  const fail = (vmError: string, reason = '') => ({
    ...result,
    events: [],
    transfers: [],
    interpretations: [],
    reverted: true,
    vmError,
    ...(reason ? { revertReason: reason, data: encodeReason(reason) } : {}),
  })

  if (cost > gas) return fail('out of gas')
  // Comes before any coins move; a call that runs out of gas reports that instead.
  if (index === 0 && run.forcedRevert) return fail('execution reverted', run.forcedRevert)

  const recipient = clause.to ?? run.newAddress?.(index) ?? null
  if (clause.value > 0n && recipient) {
    if (state.amount(coinKey(caller)) < clause.value) return fail(INSUFFICIENT_BALANCE)
    state.add(coinKey(caller), -clause.value)
    state.add(coinKey(recipient), clause.value)
    result.transfers.push({ sender: caller, recipient, amount: `0x${clause.value.toString(16)}` })
  }
  // Deployed code is not run: the new address exists and takes coins, no more.
  if (clause.to === null) return { ...result, contractAddress: recipient }
  if (!contract || clause.data === '0x') return result

  try {
    // The coins have moved on the trial state by now; this revert keeps that from being committed.
    if (clause.value > 0n) throw new Revert('')
    const data = contract.run(
      {
        state,
        caller,
        address: clause.to,
        emit: log => result.events.push(log),
        interpret: meaning => result.interpretations.push(meaning),
      },
      clause.data,
    )
    return { ...result, data }
  } catch (error) {
    // Only `Revert` is an outcome of the chain; other errors go on to the caller.
    if (error instanceof Revert) return fail('execution reverted', error.message)
    throw error
  }
}

/**
 * The form in which Solidity's `Error(string)` reaches callers; `slice(2)` drops the second `0x`.
 */
const encodeReason = (reason: string) =>
  ERROR_SELECTOR + AbiCoder.defaultAbiCoder().encode(['string'], [reason]).slice(2)
