/*
 * Draws one row of the history or of the search results, for a dApp or a plain page alike.
 * Touching the row opens it: a dApp through `onDAppPress`, a page straight in a browser tab. The
 * button at the right depends on `isValidQuery`: among search results it opens the item too, in
 * the history it removes the visit.
 */
import { PictureOrFallback } from '@/components/DApps/PictureOrFallback'
import { useBrowserTab } from '@/components/DApps/useBrowserTab'
import { useVisitedUrls } from '@/components/DApps/useVisitedUrls'
import { DAppUtils } from '@/dapps/DAppUtils'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useDAppActions } from '../useDAppActions'
import { addressOf, type HistoryUrl, HistoryUrlKind, nameOf } from './HistoryUrl'

type Props = { item: HistoryUrl; isValidQuery: boolean }

export function SearchResultItem({ item, isValidQuery }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { onDAppPress } = useDAppActions()
  const { navigateWithTab } = useBrowserTab()
  const { removeVisitedUrl } = useVisitedUrls()
  // TypeScript narrows `item` through this constant, which is why `item.dapp` can be read after
  // testing `isDapp`. That holds only while `item` is never reassigned.
  const isDapp = item.kind === HistoryUrlKind.DAPP
  const name = nameOf(item)
  // For a dApp this is its own `href`, which may be written differently from the visited address
  // that was matched to it.
  const address = addressOf(item)

  // `onDAppPress` also tracks and counts the opening, so a dApp must not take the page's shorter
  // way. Its promise is not awaited, as nothing here depends on the end.
  const open = () => {
    if (isDapp) void onDAppPress(item.dapp)
    else navigateWithTab({ url: address, title: address })
  }
  // Picture and fallback are both 48 wide and high, so the text keeps its place whichever is
  // drawn. A page has no description, so its address fills the second line.
  return (
    <BaseView flexDirection="row" gap={12}>
      <BaseTouchable
        action={open}
        aria-label={name}
        testID="SEARCH_RESULT_ITEM_CONTAINER"
        style={{ flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 }}
      >
        <PictureOrFallback
          uri={isDapp ? DAppUtils.getIconUrl(item.dapp, 48) : DAppUtils.getFaviconUrl(address, 48)}
          size={48}
          borderRadius={4}
          testID="SEARCH_RESULT_ITEM_IMAGE"
          fallback={
            <BaseView
              alignItems="center"
              justifyContent="center"
              borderRadius={4}
              bg={colors.card}
              style={{ width: 48, height: 48 }}
              testID="SEARCH_RESULT_ITEM_FALLBACK_ICON"
            >
              <BaseIcon name={isDapp ? 'icon-image' : 'icon-globe'} size={16} color={colors.text} />
            </BaseView>
          }
        />
        <BaseView flex={1} gap={4}>
          <BaseText typographyFont="bodySemiBold" numberOfLines={1} testID="SEARCH_RESULT_ITEM_NAME">
            {name}
          </BaseText>
          <BaseText
            typographyFont="captionMedium"
            numberOfLines={1}
            color={colors.textLight}
            testID="SEARCH_RESULT_ITEM_DESCRIPTION"
          >
            {isDapp ? item.dapp.desc : address}
          </BaseText>
        </BaseView>
      </BaseTouchable>
      <BaseIcon
        name={isValidQuery ? 'icon-arrow-link' : 'icon-x'}
        size={20}
        color={colors.text}
        action={isValidQuery ? open : () => removeVisitedUrl(address)}
        aria-label={`${isValidQuery ? LL.BTN_OPEN_DAPP() : LL.COMMON_BTN_REMOVE()}: ${name}`}
        style={{ width: 40, height: 40 }}
        testID="SEARCH_RESULT_ITEM_REMOVE"
      />
    </BaseView>
  )
}
