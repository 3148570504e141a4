/*
 * Checks the rows that `activityDetails` returns and the status that `settledStatus` picks, with
 * the English texts and without rendering. `shown` lays partial changes over one bare activity and
 * one bare context and reduces each row to its title and value, with '…' for a row that is
 * loading, so that a test can compare whole lists.
 */
import { expect, it } from 'vitest'
import { defaultMainNetwork } from '@/constants/networks'
import { i18n, loadLocale_sync } from '@/i18n'
import { type Activity, ActivityStatus, ActivityType } from '@/types'
import { activityDetails, type DetailsContext } from './activityDetails'
import { settledStatus } from './useTransaction'

// Runs before the context below is built, which reads the English texts.
loadLocale_sync('en')
const { PENDING, REVERTED, SUCCESS } = ActivityStatus
const context: DetailsContext = { LL: i18n().en, isLoading: false, fee: {}, amount: {} }
const activity: Activity = {
  id: 'id',
  type: ActivityType.UNKNOWN_TX,
  timestamp: 0,
  from: '0x1',
  txId: `0x${'ab'.repeat(32)}`,
  genesisId: defaultMainNetwork.genesis.id,
  blockNumber: 0,
}
const shown = (more: Partial<Activity>, known: Partial<DetailsContext> = {}) =>
  activityDetails({ ...activity, ...more }, { ...context, ...known }).map(({ title, value, isLoading }) => [
    title,
    isLoading ? '…' : value,
  ])

it('never calls a transaction a success that nobody has vouched for', () => {
  expect(settledStatus(undefined, {})).toBeUndefined()
  expect(settledStatus(undefined, { status: PENDING })).toBe(PENDING)
  expect(settledStatus({ reverted: true }, { status: PENDING })).toBe(REVERTED)
  expect(settledStatus({ reverted: false }, { status: PENDING })).toBe(SUCCESS)
  // The shortened id keeps the first 7 characters, `0x` included, and the last 9.
  const id = ['Transaction ID', '0xababa…babababab']
  const network = ['Network', 'MAINNET']
  // Block number 0 counts as none, so its row is dropped along with the other empty ones.
  expect(shown({})).toEqual([id, network])
  expect(shown({}, { isLoading: true })).toEqual([['Status', '…'], ['Gas fee', '…'], id, network])
  // A status that is already known is shown while the rest still loads.
  expect(shown({}, { isLoading: true, status: PENDING })[0]).toEqual(['Status', 'Pending'])
})

it('keeps the rows of a transfer in place, also without values', () => {
  // A genesis id other than the main one reads as TESTNET, and a missing transaction id is
  // shortened to a lone '…'.
  expect(shown({ type: 'TRANSFER_FT', txId: undefined, genesisId: 'another' })).toEqual([
    ['Value', ''],
    ['Gas fee', ''],
    ['Transaction ID', '…'],
    ['Block number', ''],
    ['Network', 'TESTNET'],
  ])
})

it('opens web pages only', () => {
  const linkOf = (linkUrl: string) =>
    activityDetails({ ...activity, type: 'SIGN_CERT', linkUrl }, context).find(
      ({ title }) => title === 'Origin',
    )?.link
  expect(linkOf('https://app.example/')).toBe('https://app.example/')
  expect(linkOf('app.example')).toBe('https://app.example/')
  expect(linkOf('javascript:alert(1)')).toBeUndefined()
})
