/*
 * Runs the NFT thunks on a real store against a local network, whose services can be made to fail
 * through `faults`. The connection and its context are shared by all tests, while each test starts
 * with a new store and without faults. The tests load lists, complete records, switch the chain or
 * break a service in between, and then look at what the store holds.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest'
import { DEVNET_CONTRACTS } from '@/constants/devnet'
import { defaultMainNetwork, defaultTestNetwork } from '@/constants/networks'
import { type AppStore, createAppStore } from '@/store/createAppStore'
import { addAccount } from '@/store/slices/accountSlice'
import { changeSelectedNetwork } from '@/store/slices/networkSlice'
import { clearNFTCache, refreshNFTs } from '@/store/slices/nftSlice'
import { DEVICE_TYPE } from '@/types'
import { createChainConnection } from '../node/chainConnection'
import { completeCollection, completeNft } from './completeNfts'
import { findHeld } from './findHeld'
import { loadCollections, loadNFTsForCollection, loadRegistry } from './loadNfts'
import { resolveMetadata } from './resolveMetadata'

/**
 * `vi.hoisted` runs before the imports above are evaluated, so the local network is there when the
 * app's modules load.
 */
const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
const [OWNER = ''] = localnet.accounts
const LISTED = DEVNET_CONTRACTS.main.nfts

const connection = createChainConnection(defaultMainNetwork)
const context = { morvek: connection.client, fetchMetadata: resolveMetadata, notAvailable: 'N.A.' }
afterAll(async () => {
  connection.close()
  await localnet.stop()
})

let store: AppStore
beforeEach(() => {
  localnet.faults.clear()
  store = open(OWNER)
})

function open(address: string) {
  const created = createAppStore()
  const account = { address, rootAddress: address, alias: 'Ada', index: 0, visible: true }
  created.dispatch(addAccount({ ...account, type: DEVICE_TYPE.LOCAL_WATCHED }))
  return created
}

/**
 * The owner is the key as it stands, while the loaders normalize theirs: the addresses used here
 * must already be in that form.
 */
const page = (owner = OWNER) => store.getState().nft.collections[owner]
const listed = () => page()?.collections.find(({ address }) => address === LISTED)
const nfts = () => store.getState().nft.nfts[OWNER]?.[LISTED]?.nfts ?? []
const load = (number: number) => store.dispatch(loadCollections(number, 'N.A.'))
const loadNfts = () => store.dispatch(loadNFTsForCollection(LISTED, 0, false))

it('an account without NFTs has an empty list, so that its first one can be told from none', async () => {
  // Twenty bytes, so a well-formed address, but one that holds nothing.
  const nobody = `0x${'0b'.repeat(20)}`
  store = open(nobody)
  await load(0)
  expect(page(nobody)).toMatchObject({ collections: [], pagination: { hasNext: false } })
  expect(store.getState().nft).toMatchObject({ isLoading: false, error: undefined })
})

it('a change replaces the list at once as far as it was loaded, and keeps what was read of it', async () => {
  await load(0)
  // One page has 8 collections at most, so the second is needed to get beyond a single page.
  await load(1)
  const count = page()?.collections.length ?? 0
  expect(count).toBeGreaterThan(8)
  await store.dispatch(completeCollection(listed()!, context))
  store.dispatch(refreshNFTs({ accountAddress: OWNER }))
  // The refresh only counts a change; the list stays on view until the next load.
  expect(page()).toMatchObject({ changes: 1, collections: { length: count } })
  // With 9 to 16 collections held, page 0 is asked for with a size of 16, so nothing of the second
  // page is lost.
  await load(0)
  expect(page()?.changes).toBeUndefined()
  expect(page()?.collections).toHaveLength(count)
  // `completeCollection` had set `isOutdated` to false; the load sets it again but keeps the name
  // and balance.
  expect(listed()).toMatchObject({ name: 'Harbor Lights', balanceOf: '3', updated: true, isOutdated: true })
})

it('a change during a load is not forgotten with its answer', async () => {
  await load(0)
  store.dispatch(refreshNFTs({ accountAddress: OWNER }))
  // This load notes the count as the first refresh left it. The second refresh alters it before
  // the answer is stored.
  const loading = load(0)
  await Promise.resolve()
  store.dispatch(refreshNFTs({ accountAddress: OWNER }))
  await loading
  // Storing page 0 clears the count, so a number here comes from the refresh that
  // `loadCollections` dispatches afterwards.
  expect(page()?.changes).toBeGreaterThan(0)
})

it('an answer for a chain that was left meanwhile is dropped', async () => {
  // Not awaited, so that the network changes while the request is under way.
  const loading = load(0)
  store.dispatch(changeSelectedNetwork(defaultTestNetwork))
  store.dispatch(clearNFTCache())
  await loading
  // The dropped answer neither lists anything nor switches the loading flag off.
  expect(store.getState().nft).toMatchObject({ collections: {}, isLoading: true })
})

it('a registry that answers late still names and pictures what it knows', async () => {
  await load(0)
  expect(listed()).toMatchObject({ fromRegistry: false, creator: 'N.A.' })
  await store.dispatch(loadRegistry())
  expect(listed()).toMatchObject({
    fromRegistry: true,
    creator: 'Local network',
    image: `${localnet.services.nftRegistry}/icons/harbor-lights.png`,
  })
})

it('a collection opens with what could be read, and says that something is missing', async () => {
  await load(0)
  // Breaks the indexer's list of NFTs, which the picture and description depend on; name and
  // balance are read from the contract and still come.
  localnet.faults.add({ match: '/nfts?', status: 500 })
  await expect(store.dispatch(completeCollection(listed()!, context))).rejects.toThrow()
  expect(listed()).toMatchObject({ name: 'Harbor Lights', balanceOf: '3', updated: true, isOutdated: true })
  localnet.faults.clear()
  await store.dispatch(completeCollection(listed()!, context))
  // The newest NFT comes first, so number 3 describes the collection.
  expect(listed()).toMatchObject({ description: 'Number 3 along the quay.', isOutdated: false })
})

it('NFTs keep their names while their gateway is down', async () => {
  await loadNfts()
  expect(nfts().map(({ tokenId }) => tokenId)).toEqual(['3', '2', '1'])
  for (const nft of nfts()) await store.dispatch(completeNft(nft, context))
  localnet.faults.add({ match: '/ipfs/', drop: true })
  // Loading again keeps the known records but marks them as not updated, so completing them has
  // names to fall back on.
  await loadNfts()
  for (const nft of nfts()) await store.dispatch(completeNft(nft, context))
  expect(nfts()[0]).toMatchObject({ name: 'Lantern #3', image: 'ipfs://harbor-lights/3.png', updated: true })
})

it('a description that could not be loaded is asked for again', async () => {
  await load(0)
  localnet.faults.add({ match: '/ipfs/', drop: true })
  // The NFT has a token URI but its metadata doesn't come, which counts as a failure and leaves
  // the collection outdated.
  await expect(store.dispatch(completeCollection(listed()!, context))).rejects.toThrow()
  expect(listed()).toMatchObject({ description: 'N.A.', isOutdated: true })
})

it('what something outside the lists leads to is found on the chain, if it is held', async () => {
  const find = (tokenId?: string) =>
    store.dispatch(findHeld({ collectionAddress: LISTED, tokenId }, context, false))
  expect(await find('999')).toBe(false)
  expect(page()).toBeUndefined()
  expect(await find('1')).toBe(true)
  expect(listed()).toBeDefined()
  // Polled, because `findHeld` returns before the metadata is read.
  await expect.poll(() => nfts()[0]).toMatchObject({ tokenId: '1', name: 'Lantern #1' })
  expect(await find()).toBe(true)
  // Three calls that found something or nothing leave one collection and one NFT, without
  // duplicates.
  expect([page()?.collections.length, nfts().length]).toEqual([1, 1])
  // The list around it is loaded when the tab opens.
  expect(page()?.changes).toBe(1)
  localnet.faults.add({ match: '/accounts/', drop: true })
  // When the owner can't be read the call fails, which callers can tell from the false for an NFT
  // of somebody else.
  await expect(find('2')).rejects.toThrow()
})
