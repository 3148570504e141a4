/*
 * Rebuilds the persisted state of any schema version from one fixed set of sample data.
 * storedTreeAt compares the version with the number at which a member appeared, went away or
 * changed its shape, and activitiesAt does the same for the activity history. The samples include
 * awkward cases, such as transaction ids that differ in case only. Versions are not checked: any
 * number from 22 up gives the newest shape.
 */
import { MAIN_GENESIS_ID, TEST_GENESIS_ID } from '@/constants/settings'
import { address } from './fixtures'

/**
 * The bare form, stored below version 3. From 3 on it sits inside wrappedSession, next to its
 * verifyContext.
 */
const session = { topic: 'topic', peer: { metadata: { url: 'https://dapp.example' } } }
const wrappedSession = {
  session,
  verifyContext: {
    verified: {
      origin: 'https://dapp.example',
      validation: 'VALID',
      verifyUrl: 'https://verify.walletconnect.com',
    },
  },
}

const favorite = (href: string, isCustom = false) => ({ name: href, href, isCustom })
/**
 * Without a txId the member is undefined, as for the signed certificate C3, which belongs to no
 * transaction.
 */
const activity = (id: string, type: string, timestamp: number, txId?: string) => ({
  id,
  type,
  timestamp,
  txId,
})

function activitiesAt(version: number) {
  // Below 11 the history is grouped by account and then split into lists by kind, with the older
  // type names such as QSK_TRANSFER. The second account has just one of the three lists, so a
  // reader has to cope with absent ones.
  if (version < 11) {
    return {
      first: {
        transactionActivitiesMainnet: [activity('1', 'QSK_TRANSFER', 100, '0xaa')],
        transactionActivitiesTestnet: [activity('2', 'FUNGIBLE_TOKEN', 300, '0xbb')],
        nonTransactionActivities: [activity('C3', 'SIGN_CERT', 200)],
      },
      second: { transactionActivitiesMainnet: [activity('4', 'NFT_TRANSFER', 400, '0xAA')] },
    }
  }
  // Version 11 has one flat list with the new type names, still unsorted and with both spellings
  // of the id 0xaa.
  const list = [
    activity('1', 'TRANSFER_QSK', 100, '0xaa'),
    activity('2', 'TRANSFER_FT', 300, '0xbb'),
    activity('C3', 'SIGN_CERT', 200),
    activity('4', 'TRANSFER_NFT', 400, '0xAA'),
  ]
  // From 12 on the list runs from newest to oldest, here 400, 300, 200. Activity 1 is gone: its id
  // 0xaa equals the 0xAA of activity 4 but for case, and 4 is the later one. The indexes depend on
  // the order of the list above.
  return { activities: version < 12 ? list : [list[3], list[1], list[2]] }
}

/** What the app left in its store at each schema version, written down as that version knew it. */
export function storedTreeAt(version: number): Record<string, unknown> {
  // The bound is included: from(8, 7) gives 7 at version 8 and undefined at 7. The key itself
  // stays in the tree with the value undefined, which JSON leaves out.
  const from = <T>(since: number, member: T): T | undefined => (version >= since ? member : undefined)
  // Here the bound is excluded: until(4, x) still gives x at version 3, but undefined at 4.
  const until = <T>(last: number, member: T): T | undefined => (version < last ? member : undefined)
  // Sits inside the delegation settings, which begin at 2, so versions 2 to 20 have those settings
  // with an undefined token.
  const defaultToken = from(21, 'B4LT')
  return {
    currencies: { availableCurrencies: [], exchangeRates: until(4, [{ rate: 1 }]) },
    tokens: {
      dashboardChartData: until(4, {}),
      tokens: {
        mainnet: {
          custom: { [address('a1')]: [{ address: address('ab'), decimals: version < 17 ? '6' : 6 }] },
          officialTokens: [],
          suggestedTokens: [],
        },
      },
    },
    userPreferences: {
      theme: 'dark',
      language: 'de',
      appResetTimestamp: '2026-01-01',
      lastNotificationReminder: from(8, 7),
      showJailbrokeWarning: from(9, false),
      currencyFormat: from(10, ','),
      hideIronwellBannerHomeScreen: from(18, true),
    },
    devices: [
      { rootAddress: address('a1'), alias: 'Wallet 1', type: 'local-private-key', index: 0, position: 0 },
    ],
    accounts: {
      accounts: [
        { address: address('a1'), rootAddress: address('a1'), alias: 'Mine', index: -1, visible: true },
      ],
      selectedAccount: address('a1'),
    },
    networks: {
      selectedNetwork: 'testnet',
      customNetworks: [],
      hardfork: from(15, { [MAIN_GENESIS_ID]: 1 }),
    },
    balances: {
      mainnet: { [address('a1')]: [] },
      testnet: { [address('a1')]: version < 20 ? [] : [{ tokenAddress: address('ab'), balance: '5' }] },
    },
    activities: activitiesAt(version),
    delegation: from(2, {
      [MAIN_GENESIS_ID]: { urls: ['https://sponsor.example'], defaultDelegationOption: 'NONE', defaultToken },
      [TEST_GENESIS_ID]: { urls: [], defaultDelegationOption: 'NONE', defaultToken },
    }),
    discovery: {
      featured: [favorite('https://old.example')],
      favorites:
        version < 13
          ? [
              favorite('https://mine.example', true),
              favorite('https://mine.example/page'),
              favorite('https://kept.example'),
              favorite('https://kept.example/again'),
              favorite('nowhere'),
            ]
          : [favorite('https://kept.example')],
      hasOpenedDiscovery: true,
      custom: from(14, [favorite('https://mine.example', true)]),
      bannerInteractions: from(14, { banner: { amountOfInteractions: 3 } }),
      tabsManager: from(16, {
        currentTabId: 't',
        tabs: [{ id: 't', href: 'https://a.example', title: 'A' }],
      }),
    },
    sessions: { key: [version < 3 ? session : wrappedSession], none: [] },
    versionUpdate: { installedVersion: '1.0.0', ...(version >= 19 && { majorVersion: '2.0.0' }) },
    notification: { optedIn: true, dappNotifications: from(22, false) },
  }
}

/**
 * The sessions as storedTreeAt gives them from version 3 on. Both share the same wrappedSession
 * object, so changing it in one place changes it in the other.
 */
export const wrappedSessions = { key: [wrappedSession], none: [] }
