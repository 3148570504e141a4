/*
 * Pins down the plain functions behind Discover: filtering and sorting the catalogue, searching
 * the history, and choosing what a DAO app's card shows. No component is rendered. Small builders
 * make the dApps, and results are compared mostly by name, so that the expected order can be read
 * from the table.
 */
import { describe, expect, it, test } from 'vitest'
import type { MossbayDaoDApp, MossbayDaoDAppMetadata } from '@/chain/dao/mossbayDapps'
import { MOSSBAY_DAO_GOVERNANCE_URL } from '@/constants/settings'
import type { DiscoveryDApp } from '@/types'
import { daoCard } from './dao/daoCard'
import { localDaoDAppsMetadata } from './dao/localDaoDApps'
import { DAppType, filterDapps } from './ecosystem/filterDapps'
import { type DAppsSort, sortAppHubDapps } from './ecosystem/sortAppHubDapps'
import { HistoryUrlKind, mapHistoryUrls, nameOf } from './search/HistoryUrl'
import { isQuery, searchHistory } from './search/searchHistory'

const dapp = (name: string, more: Partial<DiscoveryDApp> = {}): DiscoveryDApp => ({
  name,
  href: `https://${name.toLowerCase()}.example`,
  desc: '',
  createAt: 0,
  ...more,
})
const names = (dapps: DiscoveryDApp[]) => dapps.map(({ name }) => name).join(' ')

describe('the ecosystem', () => {
  test.each([
    [DAppType.ALL, 'plain art green unlinked gone'],
    [DAppType.NFT, 'art'],
    [DAppType.SUSTAINABILTY, 'green'],
    [DAppType.DAPPS, 'plain'],
  ])('%s', (filter, shown) => {
    const dapps = [
      dapp('plain'),
      dapp('art', { tags: ['NFT'] }),
      dapp('green', { tags: ['Sustainability'], mossbayDaoId: '0xAB' }),
      dapp('unlinked', { tags: ['sustainability'] }),
      dapp('gone', { tags: ['sustainability'], mossbayDaoId: '0xcd' }),
    ]
    // The id matches although its case differs, 0xab for 0xAB. A green app drops out of its filter
    // without a DAO id, like unlinked, or with one the DAO doesn't list, like gone, yet both stay
    // under ALL.
    expect(names(filterDapps(dapps, filter, [{ id: '0xab' } as MossbayDaoDApp]))).toBe(shown)
  })

  // Case doesn't count, but accents do: áb comes after Zoo. For the newest, date texts and numbers
  // are compared as times, so 5 lies far before 2024, and a text that is no date comes last.
  test.each<[DAppsSort, string]>([
    ['asc', 'ant Bee Zoo áb'],
    ['desc', 'áb Zoo Bee ant'],
    ['newest', 'Zoo áb Bee ant'],
  ])('sorted by %s', (sort, order) => {
    const dapps = [
      dapp('Bee', { createAt: 5 }),
      dapp('áb', { createAt: '2024-01-01' }),
      dapp('ant', { createAt: 'some day' }),
      dapp('Zoo', { createAt: '2025-01-01' }),
    ]
    expect(names(dapps.sort(sortAppHubDapps(sort)))).toBe(order)
  })
})

describe('the search', () => {
  const known = [dapp('Mango', { href: 'https://mango.example/' }), dapp('Zebra')]
  // Oldest first, as the history keeps them. The first address lacks the final slash of the known
  // Mango and must still be recognised as it.
  const visited = [
    dapp('mango.example', { href: 'https://mango.example' }),
    dapp('apple', { href: 'https://fruit.example/Basket' }),
  ]
  const history = mapHistoryUrls(visited, known)

  it('shows the latest visit first, and a dApp’s page as the dApp', () => {
    expect(history.map(item => [item.kind, nameOf(item)])).toEqual([
      [HistoryUrlKind.URL, 'apple'],
      [HistoryUrlKind.DAPP, 'Mango'],
    ])
  })

  // Two characters are needed, and spaces around them don't count: ' a ' has one, ' ab' has two.
  test.each([
    ['a', false],
    [' a ', false],
    [' ab', true],
  ])('"%s" is long enough: %s', (text, isLong) => expect(isQuery(text)).toBe(isLong))

  // A visited page is found by its address too, a dApp by its name alone: 'EX' is in Mango's
  // address but finds just apple. Mango, both visited and known, appears once, and visited entries
  // come before the rest.
  test.each([
    ['EX', ['apple']],
    ['basket', ['apple']],
    ['an', ['Mango']],
    ['a', ['apple', 'Mango', 'Zebra']],
    ['mango.example', []],
  ])('"%s" finds %j', (query, found) => {
    expect(searchHistory(query, history, known).map(nameOf)).toEqual(found)
  })
})

test('a DAO app opens web pages only, and has the built-in picture unless it brings one for the wallet', () => {
  // The first built-in entry is GreenCart, the name used below.
  const [local] = localDaoDAppsMetadata
  const live = (more: Partial<MossbayDaoDAppMetadata>) => ({ name: '', ...more }) as MossbayDaoDAppMetadata
  const home = `${MOSSBAY_DAO_GOVERNANCE_URL}/apps`
  // The live banner loses to the built-in picture because it isn't the one under nembra; with no
  // address given, the card opens the DAO's own page.
  expect(daoCard('GreenCart', live({ banner: 'https://x.example/b.png' }))).toEqual({
    banner: local?.nembra.banner,
    href: home,
  })
  expect(daoCard('New', live({ external_url: 'javascript:alert(1)' }))?.href).toBe(home)
  expect(daoCard('New', live({ external_url: 'http://new.example' }))?.href).toBe('https://new.example')
  // No metadata and no built-in entry of that name.
  expect(daoCard('New')).toBeUndefined()
  expect(daoCard('GreenCart')?.href).toBe(local?.external_url)
})
