import type { KeyValueStore } from '@/platform/keyValueStore'
import { initialStateNft, type NftState } from '../slices/nftSlice'
import { completeSlice } from './completeSlice'
import { isRecord } from './migrations/tree'
import { RECORD_MEMBER } from './schema'
import { setAside } from './setAside'

/** Not encrypted: it says which collections the user hid or reported, and nothing else. */
export const NFT_ENTRY = 'persist:nft'

export type StoredNftLists = Pick<NftState, 'blackListedCollections' | 'reportedCollections'>

const LISTS = ['blackListedCollections', 'reportedCollections'] as const

/** Each member is JSON text of its own, as in the entry of the whole state. */
export const nftEntryText = (lists: StoredNftLists): string =>
  JSON.stringify({
    blackListedCollections: JSON.stringify(lists.blackListedCollections),
    reportedCollections: JSON.stringify(lists.reportedCollections),
    [RECORD_MEMBER]: JSON.stringify({ version: -1, rehydrated: true }),
  })

/** The slice's initial state with the stored lists. What can't be read is kept in an entry of its own. */
export function readNftState(instance: KeyValueStore): NftState {
  const text = instance.getString(NFT_ENTRY)
  if (!text) return initialStateNft
  const state = { ...initialStateNft }
  let isWhole = true
  for (const name of LISTS) {
    const list = completeSlice(initialStateNft[name], parseMember(text, name))
    if (list) state[name] = list as NftState[typeof name]
    else isWhole = false
  }
  if (!isWhole) setAside(instance, 'nft', text)
  return state
}

function parseMember(entry: string, name: string): unknown {
  try {
    const members: unknown = JSON.parse(entry)
    const text = isRecord(members) ? members[name] : undefined
    return typeof text === 'string' ? JSON.parse(text) : undefined
  } catch {
    return undefined
  }
}
