/*
 * Joins the catalogue's controls to its list. The chosen filter and order live here and go into
 * useDappsWithPagination, whose data and loading state go on to DAppsList. Rows report back
 * through two hooks, one that opens a dApp and one that shows its options. The sheets stand beside
 * the list, not in its header, so they don't scroll with it.
 */
import { memo, type ReactElement, useState } from 'react'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useDAppActions } from '../useDAppActions'
import { useDAppOptions } from '../useDAppOptions'
import { DAppsList } from './DAppsList'
import { DAppType } from './filterDapps'
import { SortDAppsBottomSheet } from './SortDAppsBottomSheet'
import type { DAppsSort } from './sortAppHubDapps'
import { TopFilters } from './TopFilters'
import { useDappsWithPagination } from './useDappsWithPagination'

interface Props {
  title: string
  /**
   * Passed on to the paging hook, which answers with the isLoading that the list uses.
   */
  isCatalogueLoading: boolean
  /** What stands above, and scrolls along. */
  header: ReactElement
}

/** Every dApp of the catalogue. */
export const Ecosystem = memo(function Ecosystem({ title, isCatalogueLoading, header }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const [filter, setFilter] = useState(DAppType.ALL)
  const [sort, setSort] = useState<DAppsSort>('asc')
  // A new filter or order reaches the list by this call alone: nothing here filters or sorts.
  const { data, isLoading, fetchNextPage } = useDappsWithPagination({ sort, filter, isCatalogueLoading })
  const { onDAppPress } = useDAppActions()
  // openOptions has something to show just because optionsSheet is rendered at the end; leave
  // neither out.
  const { openOptions, optionsSheet } = useDAppOptions()
  const sortSheet = useBottomSheetModal()

  // Built anew at each render, so that titles follow the language and isSelected follows the
  // filter. The array's order is the order of the buttons, and exactly one is selected, as the
  // keys differ.
  const filters = [
    { key: DAppType.ALL, title: LL.DISCOVER_ECOSYSTEM_FILTER_ALL() },
    { key: DAppType.SUSTAINABILTY, title: LL.DISCOVER_ECOSYSTEM_FILTER_SUSTAINABILITY() },
    { key: DAppType.NFT, title: LL.DISCOVER_ECOSYSTEM_FILTER_NFTS() },
    { key: DAppType.DAPPS, title: LL.DISCOVER_ECOSYSTEM_FILTER_DAPPS() },
  ].map(({ key, ...rest }) => ({
    ...rest,
    key,
    isSelected: key === filter,
    onPress: () => setFilter(key),
  }))
  return (
    <>
      <DAppsList
        dapps={data}
        isLoading={isLoading}
        onMorePress={openOptions}
        onOpenDApp={onDAppPress}
        onFetchNextPage={fetchNextPage}
        header={
          <BaseView gap={24} pb={24}>
            {header}
            <BaseView gap={16}>
              <BaseView flexDirection="row" justifyContent="space-between" px={16}>
                <BaseText typographyFont="subSubTitleSemiBold" role="heading">
                  {title}
                </BaseText>
                <BaseIcon
                  name="icon-sort-desc"
                  size={20}
                  color={colors.text}
                  haptics="Light"
                  action={sortSheet.onOpen}
                  testID="ecosystem-sort"
                />
              </BaseView>
              <TopFilters filters={filters} />
            </BaseView>
          </BaseView>
        }
      />
      <SortDAppsBottomSheet
        ref={sortSheet.ref}
        sortedBy={sort}
        onSortChange={next => {
          // The choice is stored before the sheet closes, so the list already changes behind it.
          setSort(next)
          sortSheet.onClose()
        }}
      />
      {optionsSheet}
    </>
  )
})
