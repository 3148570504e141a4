/*
 * Checks which texts activityRow gives for the kinds of activity, using the English translations
 * and a small fixed set of tokens. A table covers titles and amounts, and separate tests cover the
 * other side, the staking tier and kinds that are not known. The last test also holds the titles
 * of activityTitle to the same list of kinds, so that neither side can miss one.
 */
import { expect, it } from 'vitest'
import { B4LT, QSK, R3AP, ZEMT } from '@/constants/tokens'
import { i18n, loadLocale_sync } from '@/i18n'
import { type Activity, ActivityType, DIRECTIONS, type FungibleToken } from '@/types'
import { getActivityModalTitle, getActivityTitle } from '../activityTitle'
import { activityRow } from './activityRow'

loadLocale_sync('en')
const LL = i18n().en

/**
 * Has no decimals, so that an amount of 5 reads as 5 in the table.
 */
const wholeToken: FungibleToken = { ...QSK, address: '0xaa', symbol: 'ONE', decimals: 0 }
const tokens = [QSK, ZEMT, R3AP, B4LT, wholeToken]
const context = {
  LL,
  // An address outside the list, such as 0xbb below, plays the token that the wallet doesn't know.
  findToken: (address?: string) => tokens.find(token => token.address === address),
  findDaoApp: (id?: string) => (id === '0xda0' ? 'Orchard' : undefined),
}
const me = `0x${'1'.repeat(40)}`
const friend = `0x${'2'.repeat(40)}`
/**
 * With 18 decimals this is 1,234.56789. The rows show 1,234.56, so further digits are cut off, not
 * rounded to 1,234.57.
 */
const value = '1234567890000000000000'

/**
 * Goes from `me` to `friend` unless a case says otherwise. It has no direction, amount or status
 * of its own.
 */
const activityOf = (type: ActivityType, more: Partial<Activity> = {}): Activity => ({
  id: 'id',
  type,
  timestamp: 0,
  from: me,
  to: [friend],
  ...more,
})
const { UP, DOWN } = DIRECTIONS

// Each case gives a kind, the fields that matter to it, and the expected title, amount and second
// amount. An unknown token costs a transfer its amount and symbol, and a swap only the side that
// it is on. A delegation without a stake shows no amount although the record has a value.
it.each<[ActivityType, Partial<Activity>, (string | undefined)[]]>([
  [
    'TRANSFER_QSK',
    { direction: UP, amount: value, tokenAddress: '0x0' },
    ['Sent tokens', '- 1,234.56', 'QSK'],
  ],
  ['TRANSFER_SF', { direction: DOWN, amount: '5', tokenAddress: '0xaa' }, ['Received tokens', '+ 5', 'ONE']],
  ['TRANSFER_FT', { amount: value, tokenAddress: '0xbb' }, ['Received tokens', undefined, undefined]],
  ['TRANSFER_QSK', { direction: UP, tokenAddress: '0x0' }, ['Sent tokens', undefined, 'QSK']],
  ['TRANSFER_NFT', { direction: DOWN }, ['NFT received', undefined, undefined]],
  [
    'SWAP_FT_TO_QSK',
    { inputToken: '0xaa', inputValue: '7', outputToken: '0x0', outputValue: value },
    ['Token swap', '+ 1,234.56 QSK', '- 7 ONE'],
  ],
  [
    'SWAP_FT_TO_FT',
    { inputToken: '0xbb', inputValue: '7', outputToken: '0xaa', outputValue: '1' },
    ['Token swap', '+ 1 ONE', undefined],
  ],
  ['R3AP_SWAP_B4LT_TO_R3AP', { value }, ['Token Conversion', '+ 1,234.56 R3AP', '- 1,234.56 B4LT']],
  ['R3AP_ROUNDSHARE_VOTE', { roundId: '012' }, ['Vote on round #12', undefined, undefined]],
  ['R3AP_ACTION', { value }, ['Mossbay action on', '+ 1,234.56', 'R3AP']],
  ['IRONWELL_STAKE', { value }, ['QSK staked', '- 1,234.56', 'QSK']],
  ['IRONWELL_DELEGATE_ONLY', { value }, ['Node delegated', undefined, undefined]],
  ['IRONWELL_CLAIM_REWARDS_BASE', { value }, ['Base rewards', '+ 1,234.56', 'ZEMT']],
])('draws %s %o', (type, more, shown) => {
  // The optional access lets a missing row fail as a plain mismatch of three undefined values.
  const row = activityRow(activityOf(type, more), context)
  expect([row?.title, row?.amount, row?.amountDescription]).toEqual(shown)
})

it('names the other side of an entry', () => {
  expect(activityRow(activityOf('R3AP_ACTION', { appId: '0xda0' }), context)?.description).toBe('Orchard')
  const partyOf = (type: ActivityType, more: Partial<Activity>) =>
    activityRow(activityOf(type, more), context)?.counterparty
  // A sent transfer names the first recipient and a received one the sender, which is `me` here
  // only because activityOf sets it.
  expect(partyOf('TRANSFER_FT', { direction: UP })).toEqual({ label: 'To', address: friend })
  expect(partyOf('TRANSFER_FT', { direction: DOWN })).toEqual({ label: 'From', address: me })
  const app = { name: 'App', linkUrl: '' }
  // A link goes before everything else. Without one, a transaction shows its shortened recipient
  // and a mere connection the name of the app.
  expect(partyOf('DAPP_TRANSACTION', { ...app, linkUrl: 'https://a.example' })).toMatchObject({
    name: 'https://a.example',
  })
  expect(partyOf('DAPP_TRANSACTION', { ...app, isTransaction: true })).toMatchObject({ name: '0x2222…2222' })
  expect(partyOf('DAPP_TRANSACTION', app)).toMatchObject({ name: 'App' })
})

it('names the tier of a staking node, where there is one', () => {
  const describe = (levelId?: string) =>
    activityRow(activityOf('IRONWELL_STAKE', { levelId }), context)?.description
  // Asks only that there is some text, so the tier can be renamed freely.
  expect(describe('1')).toMatch(/\w/)
  // A missing level and level 0 are turned away by the row itself, while 11 reaches
  // getTokenLevelName and finds no name there.
  expect([describe(), describe('0'), describe('11')].filter(Boolean)).toEqual([])
})

it('has a row and a title for every kind, and none for one of another version', () => {
  for (const type of Object.values(ActivityType)) {
    const activity = activityOf(type, { roundId: '7' })
    expect(activityRow(activity, context)?.title).toBeTruthy()
    expect(getActivityTitle(activity, LL)).toBeTruthy()
  }
  // The cast is needed because the type excludes such a kind, though a stored record can hold it.
  // It differs from UNKNOWN_TX, which is a known kind with a row.
  const unknown = { ...activityOf('UNKNOWN_TX'), type: 'LATER' as ActivityType }
  expect(activityRow(unknown, context)).toBeUndefined()
  expect(getActivityTitle(unknown, LL)).toBeUndefined()
  expect(getActivityModalTitle(activityOf('R3AP_ACTION'), LL)).toBe('Mossbay action')
  expect(getActivityModalTitle(activityOf('TRANSFER_FT'), LL)).toBe('Receive')
})
