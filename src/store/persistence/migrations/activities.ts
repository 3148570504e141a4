/*
 * Brings the stored history into one clean list: the first step joins the lists of all accounts
 * and renames old types, the second sorts the result and drops repeats. The second needs the shape
 * that the first leaves, so their order matters. Both hand back the very tree they got when there
 * is nothing to convert.
 */
import { asList, isFilled, isRecord, type StoredTree } from './tree'

const NEW_TYPES = new Map<unknown, string>([
  ['QSK_TRANSFER', 'TRANSFER_QSK'],
  ['FUNGIBLE_TOKEN', 'TRANSFER_FT'],
  ['NFT_TRANSFER', 'TRANSFER_NFT'],
])

/** The lists of each account become one list. */
export function Migration11(tree: StoredTree): StoredTree {
  const { activities } = tree
  if (!isRecord(activities)) return tree
  // Already joined. Going on would look for account lists inside the one list, find none and empty
  // the history.
  if (isFilled(activities) && Array.isArray(activities.activities)) return tree
  const joined = Object.values(activities)
    .filter(isRecord)
    .flatMap(account => [
      ...asList(account.transactionActivitiesMainnet),
      ...asList(account.transactionActivitiesTestnet),
      ...asList(account.nonTransactionActivities),
    ])
    .filter(isRecord)
    .map(activity => ({ ...activity, type: NEW_TYPES.get(activity.type) ?? activity.type }))
  return { ...tree, activities: { activities: joined } }
}

const lower = (value: unknown): string | undefined =>
  typeof value === 'string' && value !== '' ? value.toLowerCase() : undefined

/** Newest first, each transaction once. */
export function Migration12(tree: StoredTree): StoredTree {
  const { activities } = tree
  const list = asList(isRecord(activities) ? activities.activities : undefined).filter(isRecord)
  if (!isRecord(activities) || list.length === 0) return tree
  // A missing or non-numeric time counts as 0, which puts the entry last.
  const time = (activity: Record<string, unknown>) => Number(activity.timestamp) || 0
  const seenTransactions = new Set<string>()
  const seenIds = new Set<string>()
  // Sorting comes before filtering, so the newest of several repeats is the one that stays.
  const kept = [...list]
    .sort((a, b) => time(b) - time(a))
    .filter(activity => {
      const txId = lower(activity.txId)
      const id = lower(activity.id)
      // Two entries with different transactions may share an id, and both stay; an entry whose id
      // was noted from one without a transaction is dropped.
      const isKnown =
        (txId !== undefined && seenTransactions.has(txId)) || (id !== undefined && seenIds.has(id))
      // An entry is known by its transaction, and only without one by its own id.
      if (txId !== undefined) seenTransactions.add(txId)
      else if (id !== undefined) seenIds.add(id)
      return !isKnown
    })
  return { ...tree, activities: { ...activities, activities: kept } }
}
