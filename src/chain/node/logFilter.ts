/*
 * Builds a query for event or transfer logs step by step and hands it to the driver on apply. The
 * criteria are checked and put in lower case when the filter is made, and range, order and cache
 * each check their own argument before returning the same filter for chaining. All of these
 * settings live in one body that the filter keeps, so they stay in force for later calls of apply.
 * Only apply waits for the driver; wrong settings therefore throw at once, without a connection.
 */
import { z } from 'zod'
import type { EventLog, TransferLog } from '@/chainkit/nodeApi'
import type { Driver, EventCriterion, LogFilterBody, TransferCriterion } from '@/chainkit/nodeDriver'
import { validators } from '@/chainkit/validators'

const { address, bytes32, list, optional, record, test, uint64 } = validators
const ensure: typeof validators.ensure = validators.ensure

export interface LogKinds {
  event: { criterion: EventCriterion; log: EventLog }
  transfer: { criterion: TransferCriterion; log: TransferLog }
}
export type LogKind = keyof LogKinds

const eventCriteria = list(
  record({
    address: optional(address),
    topic0: optional(bytes32),
    topic1: optional(bytes32),
    topic2: optional(bytes32),
    topic3: optional(bytes32),
    topic4: optional(bytes32),
  }),
)
const transferCriteria = list(
  record({ sender: optional(address), recipient: optional(address), txOrigin: optional(address) }),
)
const rangeSchema = record({
  unit: z.enum(['block', 'time'], "expected 'block' or 'time'"),
  from: uint64,
  to: uint64,
})

type Range = LogFilterBody<never>['range']
type LogReader = Pick<Driver, 'filterEventLogs' | 'filterTransferLogs'>

const MAX_PAGE = 256

/**
 * Leaves out fields without a value, so an optional field given as undefined does not reach the
 * driver as the text "undefined".
 */
const lowerCase = <Criterion extends object>(criterion: Criterion) =>
  Object.fromEntries(
    Object.entries(criterion).flatMap(([name, value]) =>
      value ? [[name, String(value).toLowerCase()]] : [],
    ),
  )

/** The criteria's known fields in lower case, or an error that names the argument. */
function readCriteria(kind: LogKind, criteria: unknown) {
  // The types already forbid other kinds, but a caller can cast, and any other kind would be read
  // as transfer below.
  ensure(kind === 'event' || kind === 'transfer', "arg0: expected 'event' or 'transfer'")
  const known: object[] =
    kind === 'event' ? test(criteria, eventCriteria, 'arg1') : test(criteria, transferCriteria, 'arg1')
  return known.map(lowerCase)
}

export interface LogFilter<Log> {
  range(range: Range): LogFilter<Log>
  order(order: 'asc' | 'desc'): LogFilter<Log>
  /** Addresses by which the driver may keep answers. */
  cache(addresses: string[]): LogFilter<Log>
  apply(offset: number, limit: number): Promise<Log[]>
}

export function newFilter<Kind extends LogKind>(
  ready: Promise<LogReader>,
  kind: Kind,
  criteria: LogKinds[Kind]['criterion'][],
): LogFilter<LogKinds[Kind]['log']>
export function newFilter(
  ready: Promise<LogReader>,
  kind: LogKind,
  criteria: object[],
): LogFilter<EventLog | TransferLog> {
  // Without further calls a filter covers every block number of 32 bits, oldest first.
  const body: LogFilterBody<Record<string, string>> = {
    range: { unit: 'block', from: 0, to: 2 ** 32 - 1 },
    options: { offset: 0, limit: 10 },
    criteriaSet: readCriteria(kind, criteria),
    order: 'asc',
  }
  // Kept apart from the body because the driver takes the hints as a second argument; undefined
  // until cache is called.
  let hints: string[] | undefined

  const filter: LogFilter<EventLog | TransferLog> = {
    range(range) {
      body.range = test(range, rangeSchema, 'arg0')
      // The schema checks each end alone, so their order is checked here. Equal ends are allowed
      // and mean a single block or second.
      ensure(range.from <= range.to, 'arg0.from: expected <= arg0.to')
      return filter
    },
    order(order) {
      ensure(order === 'asc' || order === 'desc', "arg0: expected 'asc' or 'desc'")
      body.order = order
      return filter
    },
    cache(addresses) {
      hints = test(addresses, list(address), 'arg0').map(text => text.toLowerCase())
      return filter
    },
    // Being async, this rejects on a wrong argument, where the other methods throw. A limit of 0
    // passes, 256 is the largest, and 257 or 2.5 is refused before the driver is awaited.
    async apply(offset, limit) {
      test(offset, uint64, 'arg0')
      ensure(
        Number.isInteger(limit) && limit >= 0 && limit <= MAX_PAGE,
        `arg1: expected unsigned integer <= ${MAX_PAGE}`,
      )
      body.options = { offset, limit }
      const driver = await ready
      return kind === 'transfer'
        ? driver.filterTransferLogs(body, hints)
        : driver.filterEventLogs(body, hints)
    },
  }
  return filter
}
