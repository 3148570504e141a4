/*
 * Shows one NFT, found by the collection address and token id of the route. useFindHeld searches
 * for it when the store lacks it, and until that is settled only the loader is drawn. After that
 * nftFacts turns the NFT and its collection into two lists of rows, and the marketplace link goes
 * between them. The footer leads on to the send flow, which gets just the contract address and the
 * token id.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { Layout } from '@/components/Layout/Layout'
import { TransactionStatusBox } from '@/components/Tokens/TransactionStatusBox'
import { Routes } from '@/constants/routes'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseView } from '@/design/components/BaseView'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTabBarBottomMargin } from '@/design/hooks/useTabBarBottomMargin'
import { useI18nContext } from '@/i18n'
import { getTimeZone } from '@/platform/deviceInfo'
import { openLink } from '@/platform/links'
import { showErrorToast } from '@/platform/toast'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import {
  isBlacklistedCollection,
  selectCollectionWithContractAddress,
  selectIsNftPending,
} from '@/store/selectors/nftSelectors'
import { ActivityStatus } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import { DateUtils } from '@/utils/DateUtils'
import { useFindHeld } from '../hooks/useFindHeld'
import { useHeldNfts } from '../hooks/useHeldNfts'
import { useResetNFTStack } from '../hooks/useResetNFTStack'
import { NftLoader } from '../NftLoader'
import type { NftRouteParams } from '../routeParams'
import { InfoSectionView } from './InfoSectionView'
import { NFTDetailImage } from './NFTDetailImage'
import { nftFacts } from './nftFacts'

export function NFTDetailScreen() {
  const { collectionAddress, nftTokenId } =
    useRoute<RouteProp<NftRouteParams, typeof Routes.NFT_DETAILS>>().params
  const { LL, locale, toUpper } = useI18nContext()
  const navigation = useNavigation()
  const { iosOnlyTabBarBottomMargin } = useTabBarBottomMargin()
  const { onCopyToClipboard } = useCopyClipboard()
  // True only if the NFT or its collection was missing when the screen opened and still is. An NFT
  // that goes later, say because it was sent, starts no search, so the screen can be on view
  // without one.
  const isSought = useFindHeld(useResetNFTStack(), collectionAddress, nftTokenId)

  // An observed account gets no footer at all, while a pending NFT keeps the send button but
  // disables it.
  const account = useAppSelector(selectSelectedAccount)
  const collection = useAppSelector(state => selectCollectionWithContractAddress(state, collectionAddress))
  // Decides only whether the picture starts covered; the facts and the send button don't depend on
  // it.
  const isHidden = useAppSelector(state => isBlacklistedCollection(state, collectionAddress))
  // Undefined when nothing is held yet or the token isn't among the NFTs loaded so far. The
  // picture, the link and the facts each allow for that.
  const nft = useHeldNfts(collectionAddress).held?.nfts.find(({ tokenId }) => tokenId === nftTokenId)
  const isPending = useAppSelector(state => selectIsNftPending(state, collectionAddress, nftTokenId))

  // When the device gives no time zone the default one steps in, so formatDate has one to work
  // with.
  const timeZone = getTimeZone() ?? DateUtils.DEFAULT_TIMEZONE
  const formatDate = (date: number) => DateUtils.formatDateTime(date, locale, timeZone)
  // The titles serve as React keys below, so two facts in the same list must not share a title.
  const { beforeMarketplace, afterMarketplace } = nftFacts({ nft, collection, LL, formatDate })
  // A link that can't be opened rejects. It is caught here, so the user sees a toast and no
  // rejection is left unhandled.
  const openMarketplace = (url: string) =>
    openLink(url).catch(() => showErrorToast({ text1: LL.NO_MARKETPLACE() }))
  // This return has to stay below the hooks: React needs the same hooks in the same order on each
  // render, and a hook added after it would be skipped during the search.
  if (isSought) {
    return <Layout safeAreaTestID="NFT_Detail_Screen" fixedBody={<NftLoader isLoading>{null}</NftLoader>} />
  }
  return (
    <Layout
      safeAreaTestID="NFT_Detail_Screen"
      _iosOnlyTabBarBottomMargin={iosOnlyTabBarBottomMargin}
      body={
        <BaseView gap={26}>
          {nft ? <NFTDetailImage nft={nft} isBlacklisted={isHidden} /> : null}
          {isPending ? <TransactionStatusBox status={ActivityStatus.PENDING} /> : null}
          <BaseView>
            {beforeMarketplace.map(fact => (
              <InfoSectionView key={fact.title} {...fact} />
            ))}
            {nft?.external_url ? (
              <InfoSectionView
                title={LL.NFT_DETAIL_MARKETPLACE()}
                data="Link"
                action={() => openMarketplace(nft.external_url ?? '')}
              />
            ) : null}
            {afterMarketplace.map(fact => (
              <InfoSectionView key={fact.title} {...fact} />
            ))}
            {collection ? (
              <InfoSectionView
                isLastInList
                title={LL.CONTRACT_ADDRESS()}
                data={AddressUtils.humanAddress(collection.address)}
                action={() => void onCopyToClipboard(collection.address, LL.CONTRACT_ADDRESS())}
              />
            ) : null}
          </BaseView>
        </BaseView>
      }
      footer={
        AccountUtils.isObservedAccount(account) ? null : (
          <BaseButton
            testID="confirm-send-button"
            w={100}
            haptics="Medium"
            title={toUpper(LL.SEND_TOKEN_TITLE())}
            disabled={isPending}
            action={() =>
              navigation.navigate(Routes.INSERT_ADDRESS_SEND, {
                contractAddress: collectionAddress,
                tokenId: nftTokenId,
              })
            }
          />
        )
      }
    />
  )
}
