/*
 * Draws what stands below a list of tiles: placeholders while more are loading, and a link to the
 * hidden collections once there is no next page. The link also needs a hidden collection in the
 * store and a handler from the parent.
 */
import { NFT_PAGE_SIZE } from '@/chain/nfts/limits'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectBlackListedCollections } from '@/store/selectors/nftSelectors'
import { NftSkeleton } from './NftSkeleton'

type Props = {
  /**
   * Loading alone shows no placeholders: with tiles above and no next page, a refresh adds nothing
   * here. An empty list shows them even while hasNext is still false.
   */
  isLoading: boolean
  hasNext: boolean
  /** How many tiles are above. */
  count: number
  /**
   * Without it the link is left out, even if collections are hidden.
   */
  onGoToBlackListed?: () => void
}

/** What is still to come, and behind the last page the way to the hidden collections. */
export function ListFooterView({ isLoading, hasNext, count, onGoToBlackListed }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const hasHidden = useAppSelector(selectBlackListedCollections).length > 0
  return (
    <>
      {isLoading && (hasNext || count === 0) ? (
        <NftSkeleton numberOfChildren={NFT_PAGE_SIZE} isOdd={count % 2 === 1} />
      ) : null}
      {hasHidden && onGoToBlackListed && !hasNext ? (
        <BaseView py={18}>
          <BaseTouchableBox
            action={onGoToBlackListed}
            justifyContent="space-between"
            testID="hidden-collections"
          >
            <BaseText typographyFont="bodyBold">{LL.HIDDEN_COLLECTIONS()}</BaseText>
            <BaseIcon name="icon-chevron-down" size={20} color={colors.text} />
          </BaseTouchableBox>
        </BaseView>
      ) : null}
    </>
  )
}
