/*
 * Checks the height of the account sheet for several account counts, card versions and phones, and
 * the grouping of accounts into sections by wallet name.
 */
import { describe, expect, it } from 'vitest'
import { account, device, watched } from '@/store/testing/fixtures'
import { accountSheetHeight, groupByWallet } from './accountSheet'

describe('the account sheet', () => {
  // The heights stand in the order of `phones` below. Five is the one count here for which the
  // phones differ: 65% on iOS, 55% on Android and 75% on a small screen, where the rule for fewer
  // than six applies.
  it.each([
    [3, 'v1', ['50%', '50%', '50%']],
    [4, 'v1', ['75%', '75%', '75%']],
    [5, 'v1', ['65%', '55%', '75%']],
    [6, 'v1', ['90%', '90%', '90%']],
    [5, 'v2', ['65%', '55%', '75%']],
    [7, 'v2', ['80%', '80%', '80%']],
    [8, 'v2', ['90%', '90%', '90%']],
  ] as const)(
    'with %i accounts in %s has its height on iOS, Android and a small phone',
    (count, cardVersion, heights) => {
      const phones = [
        { isIOS: true, isSmallScreen: false },
        { isIOS: false, isSmallScreen: false },
        { isIOS: true, isSmallScreen: true },
      ]
      expect(phones.map(phone => accountSheetHeight({ count, cardVersion, ...phone }))).toEqual(heights)
    },
  )

  it('joins wallets of the same name, and gives a watched account a section of its own', () => {
    const of = (digits: string, alias: string) => ({
      ...account(digits, digits),
      device: device(digits, { alias }),
    })
    // The first and the third share a name but not a wallet. Their joint section comes ahead of
    // Travel, since sections keep the order in which their names are first met.
    const [first, second, third] = [of('1', 'Savings'), of('2', 'Travel'), of('3', 'Savings')]
    const observed = { ...watched('4'), alias: 'Grandmother' }
    expect(groupByWallet([first, second, third, observed])).toEqual([
      { title: 'Savings', data: [first, third] },
      { title: 'Travel', data: [second] },
      { title: 'Grandmother', data: [observed] },
    ])
  })
})
