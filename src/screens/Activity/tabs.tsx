/*
 * A table of the history's tabs, which ties a route name to its title, to the filter that picks
 * the entries, and to what stands in for an empty list. The entries hold no state. Texts and
 * elements are functions of the translations, so they are made when a caller asks for them and not
 * when the module loads.
 */
import type { ReactElement } from 'react'
import { Routes } from '@/constants/routes'
import type { TranslationFunctions } from '@/i18n'
import { filterValues, type HistoryFilter } from './history/filters'
import { EmptyActivityList, EmptyR3apActivities, EmptyStakingActivities } from './list/EmptyActivityList'

/**
 * One tab. A new kind of activity needs its own route and filter value here, besides the texts.
 */
export interface ActivityTab {
  route: string
  /**
   * Takes the translations as an argument because the table is built outside any component, where
   * no hook can supply them; calling it again after a change of language gives the new text.
   */
  title: (LL: TranslationFunctions) => string
  filter: HistoryFilter
  /** Shown when the account has done nothing of the kind. */
  empty: (LL: TranslationFunctions) => ReactElement
}

export const activityTabs: readonly ActivityTab[] = [
  {
    route: Routes.ACTIVITY_ALL,
    title: LL => LL.ACTIVITY_ALL_LABEL(),
    filter: filterValues.all,
    empty: LL => <EmptyActivityList icon="icon-arrow-up-down" label={LL.ACTIVITY_ALL_EMPTY_LABEL()} />,
  },
  {
    route: Routes.ACTIVITY_R3AP,
    title: LL => LL.ACTIVITY_R3AP_LABEL(),
    filter: filterValues.r3ap,
    empty: () => <EmptyR3apActivities />,
  },
  {
    route: Routes.ACTIVITY_TRANSFER,
    title: LL => LL.ACTIVITY_TRANSFER_LABEL(),
    filter: filterValues.transfer,
    empty: LL => <EmptyActivityList icon="icon-arrow-up-down" label={LL.ACTIVITY_TRANSFERS_EMPTY_LABEL()} />,
  },
  {
    route: Routes.ACTIVITY_STAKING,
    title: LL => LL.ACTIVITY_STAKING_LABEL(),
    filter: filterValues.staking,
    empty: () => <EmptyStakingActivities />,
  },
  {
    route: Routes.ACTIVITY_SWAP,
    title: LL => LL.ACTIVITY_SWAP_LABEL(),
    filter: filterValues.swap,
    empty: LL => <EmptyActivityList icon="icon-arrow-left-right" label={LL.ACTIVITY_SWAP_EMPTY_LABEL()} />,
  },
  {
    route: Routes.ACTIVITY_NFT,
    title: LL => LL.ACTIVITY_NFT_LABEL(),
    filter: filterValues.nfts,
    empty: LL => <EmptyActivityList icon="icon-image" label={LL.ACTIVITY_NFT_EMPTY_LABEL()} />,
  },
  {
    route: Routes.ACTIVITY_DAPPS,
    title: LL => LL.ACTIVITY_DAPPS_LABEL(),
    filter: filterValues.dapps,
    empty: LL => <EmptyActivityList icon="icon-apps" label={LL.ACTIVITY_DAPPS_EMPTY_LABEL()} />,
  },
  {
    route: Routes.ACTIVITY_OTHER,
    title: LL => LL.ACTIVITY_OTHER_LABEL(),
    filter: filterValues.other,
    empty: LL => <EmptyActivityList icon="icon-block" label={LL.ACTIVITY_OTHER_EMPTY_LABEL()} />,
  },
]
