import { newAccountVisitor } from '@/chainkit/accountVisitor'
import type { BlockSummary, Driver } from '@/chainkit/nodeDriver'
import { validators } from '@/chainkit/validators'
import { type Clock, systemClock } from '../clock'
import { type ExplainedClause, newExplainer } from './explainer'
import { newHeadTracker } from './headTracker'
import { type LogKind, type LogKinds, newFilter } from './logFilter'
import { newBlockVisitor, newTxVisitor } from './visitors'

export interface ChainStatus {
  head: BlockSummary
  /** 1 when synced, NaN when it can't be told. */
  progress: number
  /** The id of the last finalized block known. */
  finalized: string
}

/** Reads one chain. Its reads wait for the first head above block 0, and fail once the driver is closed. */
export function newMorvek(driver: Driver, clock: Clock = systemClock) {
  const tracker = newHeadTracker(driver, clock)
  const ready: Promise<Driver> =
    tracker.head.number > 0
      ? Promise.resolve(driver)
      : Promise.race([
          tracker
            .ticker()
            .next()
            .then(() => driver),
          tracker.ended.then(() => {
            throw new Error('The chain client is closed')
          }),
        ])
  // Without a reader nobody needs to hear that the client was closed early.
  ready.catch(() => {})

  return {
    genesis: { ...driver.genesis },
    get status(): ChainStatus {
      const { head, progress, finalized } = tracker
      return { head, progress, finalized }
    },
    ticker: () => tracker.ticker(),
    account: (address: string) =>
      newAccountVisitor(ready, validators.test(address, validators.address, 'arg0').toLowerCase()),
    block: (revision?: string | number) => newBlockVisitor(driver, revision),
    transaction: (id: string) => newTxVisitor(ready, id),
    filter: <Kind extends LogKind>(kind: Kind, criteria: LogKinds[Kind]['criterion'][]) =>
      newFilter(ready, kind, criteria),
    explain: (clauses: ExplainedClause[]) => newExplainer(ready, clauses),
  }
}

/** The chain read client. */
export type Morvek = ReturnType<typeof newMorvek>
