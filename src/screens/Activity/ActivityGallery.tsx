/*
 * Shows the history and details screens on a development page, with sample data chosen by the
 * page's query string. Creating the store settles the account and the network first, then adds
 * records of the wallet and fills the query cache with generated transfers. That order matters:
 * the records carry the address and genesis id, and the cache key is built from the same account
 * and network.
 */
import { LinkraContextProvider } from '@/chain/node/LinkraContextProvider'
import { queryClient } from '@/chain/queryClient'
import { GalleryFrame } from '@/components/gallery/GalleryFrame'
import { createSampleStore } from '@/components/gallery/sampleStore'
import { defaultTestNetwork } from '@/constants/networks'
import { Routes } from '@/constants/routes'
import { QSK } from '@/constants/tokens'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { setSelectedAccount } from '@/store/slices/accountSlice'
import { addActivity } from '@/store/slices/activitiesSlice'
import { addCustomNetwork, changeSelectedNetwork } from '@/store/slices/networkSlice'
import { type Activity, ActivityStatus, ActivityType, DIRECTIONS, NETWORK_TYPE, type Network } from '@/types'
import { ActivityScreen } from './ActivityScreen'
import { ActivityDetailsScreen } from './details/ActivityDetailsScreen'
import { filterValues } from './history/filters'
import { historyQuery } from './history/historyQuery'

/**
 * Entries in one generated page.
 */
const PAGE = 20
/**
 * One hour in milliseconds, the distance between two neighbouring transfers.
 */
const STEP = 3_600_000

/**
 * Everything follows from the index, so entries differ but can be foretold. Index 3 is three hours
 * old, goes up, and has the amount 4 followed by 18 zeros. Recipients repeat after 50 entries,
 * while ids and transaction ids don't.
 */
const transferAt = (index: number, address: string): Activity => ({
  id: `entry-${index}`,
  txId: `0x${index.toString(16).padStart(64, '0')}`,
  type: ActivityType.TRANSFER_QSK,
  status: ActivityStatus.SUCCESS,
  timestamp: Date.now() - index * STEP,
  from: address,
  to: [`0x${(index % 50).toString(16).padStart(40, 'b')}`],
  direction: index % 2 ? DIRECTIONS.UP : DIRECTIONS.DOWN,
  amount: `${index + 1}000000000000000000`,
  tokenAddress: QSK.address,
})

const parameters = () => new URLSearchParams(window.location.search)

/** One of each kind that only the wallet knows of, and a payment just sent. */
function localActivities(from: string, genesisId: string): Activity[] {
  // Shared by all the samples below; a kind that sets the same field, such as `isTransaction:
  // true`, overrides it.
  const app = { name: 'Sample app', linkUrl: 'https://app.example', from, genesisId, isTransaction: false }
  const kinds: Partial<Activity>[] = [
    { ...transferAt(1, from), txId: `0x${'7a'.repeat(32)}`, status: ActivityStatus.PENDING },
    { type: ActivityType.DAPP_TRANSACTION, isTransaction: true, status: ActivityStatus.REVERTED, to: [from] },
    { type: ActivityType.SIGN_CERT, purpose: 'identification', content: 'Log in to the sample app' },
    {
      type: ActivityType.SIGN_TYPED_DATA,
      sender: 'https://app.example',
      typedData: { domain: { name: 'Sample', version: '1', verifyingContract: from }, value: { price: 5 } },
    },
    {
      type: ActivityType.CONNECTED_APP_TRANSACTION,
      description: 'An app for samples',
      methods: ['morvek_sendTransaction', 'morvek_signCertificate'],
    },
  ]
  // Later spreads win, so a kind replaces the defaults. `id` and `timestamp` come last on purpose:
  // the pending transfer brings its own `entry-1`, which becomes `local-0` here. Each record is
  // one minute older than the one before.
  return kinds.map((kind, index) => ({
    type: ActivityType.UNKNOWN_TX,
    ...app,
    ...kind,
    id: `local-${index}`,
    timestamp: Date.now() - index * 60_000,
  }))
}

/** Loaded pages with so many entries, with more to come from the indexer. */
function fillCache(rows: number, address: string, network: Network) {
  // Rounds up to full pages: 30 rows make 2 pages with 40 entries, and 10000 make 500.
  const pages = Array.from({ length: Math.ceil(rows / PAGE) }, (_, page) => ({
    activities: Array.from({ length: PAGE }, (_row, row) => transferAt(page * PAGE + row, address)),
    hasNext: true,
  }))
  // The key comes from the query's own definition, so the two can't drift apart. Just the `all`
  // filter is filled.
  const { queryKey } = historyQuery(filterValues.all, address, network)
  queryClient.setQueryData(queryKey, { pages, pageParams: pages.map((_, page) => page) })
}

function createHistoryStore() {
  const store = createSampleStore({ onTestNetwork: false })
  // `account` in the query string shows the history of another address; otherwise the sample
  // store's account is used.
  const address = parameters().get('account') ?? selectSelectedAccount(store.getState()).address
  store.dispatch(setSelectedAccount({ address }))
  if (parameters().has('custom')) {
    const custom = { ...defaultTestNetwork, id: 'custom', name: 'Third', type: NETWORK_TYPE.OTHER }
    store.dispatch(addCustomNetwork(custom))
    store.dispatch(changeSelectedNetwork(custom))
  }
  // Has to be read after the custom network was selected, or the samples would belong to the
  // network before it.
  const network = selectSelectedNetwork(store.getState())
  if (parameters().has('local')) {
    for (const activity of localActivities(address, network.genesis.id)) store.dispatch(addActivity(activity))
  }
  // A missing value counts as 0, and text that isn't a number gives NaN; neither is above 0, so
  // the cache is left alone.
  const rows = Number(parameters().get('rows') ?? 0)
  if (rows > 0) fillCache(rows, address, network)
  return store
}

const WithChain = () => (
  <LinkraContextProvider>
    <ActivityScreen />
  </LinkraContextProvider>
)
const DetailsWithChain = () => (
  <LinkraContextProvider>
    <ActivityDetailsScreen />
  </LinkraContextProvider>
)
/**
 * Both routes are given so that pressing an entry can lead to its details within the gallery.
 */
const screens = { [Routes.HISTORY]: WithChain, [Routes.ACTIVITY_DETAILS]: DetailsWithChain }

/** For development: `?gallery=history`, with `&local`, `&custom` (a chain without an indexer) or `&rows=10000`. */
export const ActivityGallery = () => <GalleryFrame screens={screens} createStore={createHistoryStore} />
