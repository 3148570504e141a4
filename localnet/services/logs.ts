/*
 * Serves the two log queries of a node, for contract events and for coin transfers. A request body
 * is checked against a zod schema that also fills defaults and lowers case, then select narrows
 * the recorded logs by range and criteria, orders them and cuts out one window. Both routes share
 * that path and differ in their criteria and in the list they read.
 */
import { z } from 'zod'
import type { History } from '../chain/History'
import type { Routes } from '../http/router'
import { parseBody } from '../http/schemas'

const MAX_LOGS = 1000

/**
 * Null and absent both come out as undefined, which same takes as no condition.
 */
const text = z
  .string()
  .nullish()
  .transform(value => value?.toLowerCase())

/**
 * A limit above MAX_LOGS fails the schema; it is not cut down to the maximum.
 */
const filterOf = <T extends z.ZodType>(criterion: T) =>
  z.object({
    range: z
      .object({
        unit: z.enum(['block', 'time']).default('block'),
        from: z.number().default(0),
        to: z.number().nullish(),
      })
      .nullish(),
    options: z
      .object({ offset: z.number().default(0), limit: z.number().max(MAX_LOGS).default(MAX_LOGS) })
      .nullish(),
    criteriaSet: z.array(criterion).nullish(),
    order: z.enum(['asc', 'desc']).nullish(),
  })

const eventFilter = filterOf(
  z.object({ address: text, topic0: text, topic1: text, topic2: text, topic3: text, topic4: text }),
)
const transferFilter = filterOf(z.object({ sender: text, recipient: text, txOrigin: text }))

type Located = { meta: { blockNumber: number; blockTimestamp: number } }
type Filter = z.output<typeof eventFilter> | z.output<typeof transferFilter>

function select<T extends Located>(
  logs: T[],
  { range, options, order }: Filter,
  matches: (log: T) => boolean,
): T[] {
  // The schema's defaults work inside a given range, while these cover a range that is null or
  // absent as a whole. The same goes for options below.
  const { unit = 'block', from = 0, to } = range ?? {}
  const found = logs.filter(log => {
    const position = unit === 'time' ? log.meta.blockTimestamp : log.meta.blockNumber
    // Both ends belong to the range, and no upper end means no limit.
    return position >= from && position <= (to ?? Number.POSITIVE_INFINITY) && matches(log)
  })
  const { offset = 0, limit = MAX_LOGS } = options ?? {}
  // Ordering comes before cutting, so "desc" with a limit of 1 gives the latest match and not the
  // first one. The reversal touches only the array that filter made.
  return (order === 'desc' ? found.reverse() : found).slice(offset, offset + limit)
}

/** A criterion matches when all its fields do, a set when one criterion does; no set matches all. */
const anyOf = <C>(criteria: C[] | null | undefined, matches: (criterion: C) => boolean) =>
  !criteria?.length || criteria.some(matches)

/**
 * A wanted topic that the log doesn't have compares with undefined and fails.
 */
const same = (wanted: string | undefined, value: string | undefined) => !wanted || wanted === value

export const logRoutes = (history: History): Routes => ({
  'POST /logs/event': ({ body }) => {
    const filter = parseBody(eventFilter, body)
    return select(history.logs, filter, ({ address, topics }) =>
      anyOf(
        filter.criteriaSet,
        criterion =>
          same(criterion.address, address) &&
          [criterion.topic0, criterion.topic1, criterion.topic2, criterion.topic3, criterion.topic4].every(
            (topic, i) => same(topic, topics[i]),
          ),
      ),
    )
  },
  'POST /logs/transfer': ({ body }) => {
    const filter = parseBody(transferFilter, body)
    return select(history.coinTransfers, filter, ({ sender, recipient, meta }) =>
      anyOf(
        filter.criteriaSet,
        criterion =>
          same(criterion.sender, sender) &&
          same(criterion.recipient, recipient) &&
          same(criterion.txOrigin, meta.txOrigin),
      ),
    )
  },
})
