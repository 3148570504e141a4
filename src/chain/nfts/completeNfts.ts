import { selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { updateCollection, updateNFT } from '@/store/slices/nftSlice'
import type { AppThunk } from '@/store/types'
import { ERROR_EVENTS, type Nft, type NftCollection, type NftMetadata } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { debug } from '@/utils/logger'
import { MediaUtils } from '@/utils/MediaUtils'
import type { PublishedMorvek } from '../node/chainConnection'
import {
  getName,
  getNftBalanceOf,
  getNftsForContract,
  getSymbol,
  getTokenTotalSupply,
  getTokenURI,
} from './nftApi'

export interface CompletionContext {
  morvek: Pick<PublishedMorvek, 'account' | 'genesis'>
  fetchMetadata: (uri?: string) => Promise<NftMetadata | undefined>
  /** Stands in for a text that nobody gave. */
  notAvailable: string
}

/** Reads what a collection's contract says. What came is stored in any case; it fails when something didn't. */
export const completeCollection =
  (collection: NftCollection, context: CompletionContext): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { morvek, fetchMetadata } = context
    const { address } = collection
    const owner = selectSelectedAccountOrNull(getState())?.address
    const network = selectSelectedNetwork(getState())
    // For a moment after a change of the chain the client still reads the one before.
    if (!owner || morvek.genesis.id !== network.genesis.id) return
    debug(ERROR_EVENTS.NFT, `Lazy loading metadata for collection ${address}`)

    /** The picture and description of the first NFT stand for the collection. */
    const readFirstNft = async () => {
      const { data } = await getNftsForContract(network.type, address, owner, 1, 0)
      const tokenURI = data[0] && (await getTokenURI(data[0].tokenId, address, morvek))
      const metadata = await fetchMetadata(tokenURI)
      // Asked for again later: a gateway may be down for a moment.
      if (tokenURI && !metadata) throw new Error('No metadata of the first NFT')
      return { image: metadata?.image, description: metadata?.description }
    }
    const answers = await Promise.allSettled([
      collection.fromRegistry ? {} : readFirstNft(),
      getNftBalanceOf(owner, address, morvek).then(balanceOf => ({ balanceOf })),
      getName(address, morvek).then(name => ({ name })),
      getSymbol(address, morvek).then(symbol => ({ symbol })),
      getTokenTotalSupply(address, morvek).then(totalSupply => ({ totalSupply })),
    ])
    if (selectSelectedNetwork(getState()).genesis.id !== network.genesis.id) return

    const held = getState().nft.collections[HexUtils.normalize(owner)]?.collections
    const isListed = held?.find(({ id }) => id === collection.id)?.fromRegistry
    const came = answers.flatMap((answer, index) =>
      // The registry may have named the collection in the meantime.
      answer.status === 'fulfilled' && !(index === 0 && isListed) ? [answer.value] : [],
    )
    const failure = answers.find(answer => answer.status === 'rejected')
    // An answer without a text doesn't take away the one that is known.
    const fields = Object.fromEntries(
      Object.entries(Object.assign({}, ...came)).filter(([, value]) => value !== undefined && value !== ''),
    )
    const completed = { ...fields, address, updated: true, isOutdated: failure !== undefined }
    dispatch(updateCollection({ currentAccountAddress: owner, collection: completed }))
    if (failure) throw failure.reason
  }

/** Reads an NFT's metadata. It fails only when the chain can't tell where that lies. */
export const completeNft =
  (nft: Nft, { morvek, fetchMetadata, notAvailable }: CompletionContext): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const address = selectSelectedAccountOrNull(getState())?.address
    const { genesis } = selectSelectedNetwork(getState())
    if (!address || morvek.genesis.id !== genesis.id) return
    debug(ERROR_EVENTS.NFT, `Lazy loading metadata for NFT ${nft.id}`)
    const tokenURI = nft.tokenURI ?? (await getTokenURI(nft.tokenId, nft.address, morvek))
    const metadata = await fetchMetadata(tokenURI)
    if (selectSelectedNetwork(getState()).genesis.id !== genesis.id) return

    // A gateway that is down doesn't take away what was known.
    const known: Partial<Nft> = metadata ? {} : nft
    const name = metadata?.name || known.name || notAvailable
    const description = metadata?.description || known.description || notAvailable
    // There is no picture to wait for any more.
    const image = metadata?.image ?? (MediaUtils.isDefaultImage(nft.image) ? '' : nft.image)
    const completed = { ...metadata, name, description, image, tokenId: nft.tokenId, tokenURI, updated: true }
    dispatch(updateNFT({ address, collectionAddress: nft.address, nft: completed }))
  }
