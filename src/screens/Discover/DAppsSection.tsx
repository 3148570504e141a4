/*
 * Shows the new and the trending dApps, each as a row under a heading. Both exported components
 * take their list and loading state from a hook of their own and leave the drawing to one shared
 * section, which also opens the dApp that is pressed.
 */
import { useNewDApps, useTrendingDApps } from '@/chain/dao/useChosenDApps'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import type { DiscoveryDApp } from '@/types'
import { DAppsLoadingSkeleton } from './DAppsLoadingSkeleton'
import { DAppsRow } from './DAppsRow'
import { useDAppActions } from './useDAppActions'

type Props = { title: string; isLoading: boolean; dapps: readonly DiscoveryDApp[]; testID: string }

/**
 * The heading stays while the skeleton gives way to the row. A list that turns out empty keeps its
 * heading too, above a row without cards.
 */
function DAppsSection({ title, isLoading, dapps, testID }: Props) {
  const { onDAppPress } = useDAppActions()
  return (
    <BaseView gap={16}>
      <BaseText typographyFont="subSubTitleSemiBold" px={16} role="heading">
        {title}
      </BaseText>
      {isLoading ? (
        <DAppsLoadingSkeleton />
      ) : (
        <DAppsRow dapps={dapps} onDAppPress={onDAppPress} testID={testID} />
      )}
    </BaseView>
  )
}

export function NewDapps() {
  const { LL } = useI18nContext()
  const { isLoading, newDapps } = useNewDApps()
  return (
    <DAppsSection
      title={LL.DISCOVER_TAB_RECENTLY_ADDED()}
      isLoading={isLoading}
      dapps={newDapps}
      testID="new-dapps"
    />
  )
}

/**
 * An upper limit: of 14 dApps the first ten are shown, in the order the hook gives them, and of
 * six all six.
 */
const MOST_TRENDING = 10

export function PopularTrendingDApps() {
  const { LL } = useI18nContext()
  const { isLoading, trendingDapps } = useTrendingDApps()
  return (
    <DAppsSection
      title={LL.DISCOVER_TAB_TRENDING_AND_POPULAR()}
      isLoading={isLoading}
      dapps={trendingDapps.slice(0, MOST_TRENDING)}
      testID="trending-dapps"
    />
  )
}
