/*
 * Walks through Discover: the DAO's lists, the filtered catalogue, favourites, search, tabs and
 * banners, with small test sites opened in the wallet's browser. The tests use one phone and rely
 * on what earlier ones left behind, since tabs, search history and favourites pile up and are
 * compared as exact lists. Most reads return at once without waiting, so they are wrapped in
 * `expect.poll`. Only the last test takes a second phone, because it needs one that has never
 * loaded the catalogue.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { services } from './network'
import { type BrowserContext, closeBrowser, control, openPhone, type Page, shoot } from './phone'
import { atRest, importWallet, press, restart, sees, seesText, swipe, typeInto, typePin } from './steps'

/**
 * Kept beside the page because clipboard permissions are granted to the context.
 */
let context: BrowserContext
let page: Page

const inside = () => page.frameLocator('[data-testid=browser-page]').last()
const isOnView = (site: string) => inside().getByRole('heading', { name: site, exact: true }).waitFor()
/**
 * `allInnerTexts` does not wait and gives an empty list when nothing is there yet, so callers have
 * to poll.
 */
const namesIn = (list: string) => page.getByTestId(list).locator('[data-testid^=dapp-card-]').allInnerTexts()
const rows = () => page.locator('[data-testid^=dapp-row-]')
/**
 * A row's text holds more than the name. Only the first line is kept, so 'Orchard\nFruit' counts
 * as 'Orchard'.
 */
const rowNames = async () => (await rows().allInnerTexts()).map(text => text.split('\n')[0])
const openTabs = () => page.getByTestId('TABS_ICON_SVG_LENGTH').last().textContent()
const results = () => page.getByTestId('SEARCH_RESULT_ITEM_NAME').allInnerTexts()
/**
 * Leaves the page but not its tab, which stays in the count of `openTabs`. Waiting for the page to
 * be detached keeps `inside` from finding the old one.
 */
const leavePage = async () => {
  await press(page, 'URL-bar-back-button')
  await page.getByTestId('browser-page').waitFor({ state: 'detached' })
}
const choose = (chip: string) => page.getByRole('button', { name: chip, exact: true }).click()
const scroll = async (by: number) => {
  // Wheel events go to whatever lies under the pointer, so it is first placed over the list.
  await page.mouse.move(180, 450)
  await page.mouse.wheel(0, by)
}

const submitAddress = async (text: string) => {
  await typeInto(page, 'search-input', text)
  await page.keyboard.press('Enter')
}

beforeAll(async () => {
  ;({ context, page } = await openPhone())
  await importWallet(page, DEVNET_PHRASE)
})
afterAll(closeBrowser)

test('the DAO’s lists are those of the main network while the test network is selected', async () => {
  await press(page, 'HomeScreen_networkButton')
  await press(page, 'selected-network')
  // Nothing switches back afterwards, so the later tests on this phone keep the test network too.
  await press(page, 'network-testnet')
  await press(page, 'discover-tab')
  await expect.poll(() => namesIn('new-dapps')).toEqual(['Orchard', 'Solar Share', 'Reusable Cup'])
  await expect
    .poll(() => namesIn('trending-dapps'))
    .toEqual(['Reusable Cup', 'Orchard', 'Solar Share', 'Green Commute'])
  await shoot(page, 'discover')
})

test('the ecosystem is filtered, sorted and shown page by page', async () => {
  await scroll(500)
  await choose('Sustainability')
  await expect.poll(rowNames).toEqual(['Green Commute', 'Orchard', 'Reusable Cup', 'Solar Share'])
  await press(page, 'ecosystem-sort')
  await press(page, 'RadioButton-desc')
  await expect.poll(rowNames).toEqual(['Solar Share', 'Reusable Cup', 'Orchard', 'Green Commute'])
  await choose('All')
  await expect.poll(async () => (await rowNames())[0]).toBe('Tide Pool')
  // The order is still descending, which puts a name with 'a' at the far end. Its absence shows
  // that only a part of the list has been rendered so far.
  expect(await page.getByTestId('dapp-row-anchor').count()).toBe(0)
  await scroll(2000)
  await sees(page, 'loading-more')
  await sees(page, 'dapp-row-anchor')
})

test('each list opens a dApp in one tab, and again in the same', async () => {
  await press(page, 'discover-tab')
  // Orchard is opened twice on purpose: the second visit has to reuse its tab and move it to the
  // front of the history.
  for (const [list, name] of [
    ['new-dapps', 'Orchard'],
    ['trending-dapps', 'Solar Share'],
    ['new-dapps', 'Orchard'],
  ] as const) {
    await page.getByTestId(list).getByTestId(`dapp-card-${name}`).click()
    await isOnView(name)
    await leavePage()
  }
  await scroll(500)
  await press(page, 'dapp-row-Tide Pool')
  await isOnView('Tide Pool')
  await leavePage()
  // Four visits, counting Tide Pool, to three different dApps make three tabs.
  await expect.poll(openTabs).toBe('3')
  await press(page, 'discover-search')
  // Latest visit first. Orchard stands before Solar Share because of its second visit.
  await expect.poll(results).toEqual(['Tide Pool', 'Orchard', 'Solar Share'])
  await press(page, 'BackButtonGenericHeader-BaseIcon-backButton')
})

test('favourites come from the sheet and the browser, and keep the order that was saved', async () => {
  const bookmark = async (name: string) => {
    await press(page, `dapp-options-${name}`)
    await page.getByText('Add to Favorite dApps').click()
    // The label changes in the open sheet once the favourite is stored; only then is the sheet
    // closed by a tap above it.
    await seesText(page, 'Remove from Favorite dApps')
    await page.mouse.click(180, 60)
    await page.getByTestId('dapp-favourite').waitFor({ state: 'detached' })
  }
  await bookmark('Solar Share')
  await bookmark('Reusable Cup')
  await press(page, 'dapp-row-Tide Pool')
  await isOnView('Tide Pool')
  await press(page, 'browser-favourite')
  await leavePage()
  await press(page, 'discover-tab')
  await expect.poll(() => namesIn('favourite-dapps')).toEqual(['Solar Share', 'Reusable Cup', 'Tide Pool'])

  await press(page, 'see-all-favourites')
  // Sorts the rows by their height on the screen, as the order of elements in the document need
  // not be the visible one after a drag.
  const shown = () =>
    page
      .locator('[data-testid^=favourite-action-]')
      .evaluateAll(all =>
        all
          .sort((a, b) => a.getBoundingClientRect().y - b.getBoundingClientRect().y)
          .map(element => element.getAttribute('data-testid')?.replace('favourite-action-', '')),
      )
  const drag = async (name: string, to: string) => {
    // Both places are measured before the row is lifted, since rows may shift once the drag has
    // begun.
    const [from, target] = await Promise.all(
      [name, to].map(row => page.getByTestId(`favourite-action-${row}`).boundingBox()),
    )
    if (!from || !target) throw new Error('a row is out of sight')
    await page.mouse.move(from.x + 20, from.y + 20)
    await page.mouse.down()
    // A row is lifted by a finger that rests on it.
    await page.waitForTimeout(500)
    // The row is held 20 pixels below its top and let go 10 below the target's top, so it ends up
    // 10 pixels higher than the target and takes the place before it.
    await page.mouse.move(target.x + 20, target.y + 10, { steps: 12 })
    await page.mouse.up()
    // The row glides into its place before the list has its new order.
    await atRest(page)
  }
  await press(page, 'favourites-reorder')
  await drag('Tide Pool', 'Solar Share')
  await expect.poll(shown).toEqual(['Tide Pool', 'Solar Share', 'Reusable Cup'])
  await shoot(page, 'discover-favourites')
  await press(page, 'favourites-save')
  await sees(page, 'favourites-reorder')
  await press(page, 'favourites-reorder')
  // This second change is not saved. After the restart the list must show the order saved before,
  // with Tide Pool first.
  await drag('Reusable Cup', 'Tide Pool')
  await expect.poll(shown).toEqual(['Reusable Cup', 'Tide Pool', 'Solar Share'])

  await restart(page)
  await typePin(page)
  await press(page, 'discover-tab')
  await expect.poll(() => namesIn('favourite-dapps')).toEqual(['Tide Pool', 'Solar Share', 'Reusable Cup'])
  await press(page, 'see-all-favourites')
  await press(page, 'favourite-action-Solar Share')
  await page.getByText('Remove from Favorite dApps').click()
  // The list is already shorter while the sheet is still open, and the rest keeps its order.
  await expect.poll(shown).toEqual(['Tide Pool', 'Reusable Cup'])
  await page.mouse.click(180, 60)
  await page.getByTestId('dapp-favourite').waitFor({ state: 'detached' })
  await press(page, 'BackButtonHeader-BaseIcon-backButton')
})

test('the search finds dApps and pages, opens addresses, and forgets', async () => {
  await press(page, 'discover-search')
  await typeInto(page, 'search-input', 'SHARE')
  await expect.poll(results).toEqual(['Solar Share'])
  await submitAddress('nonsense')
  await sees(page, 'search-error')
  await shoot(page, 'discover-search-error')

  const site = services.sites.replace('127.0.0.1', 'localhost')
  // Scheme and host are put in capitals, while '/sites' is restored because a path is
  // case-sensitive. The history must then hold the host in lower case and 'Quiet-Cove?From=Me'
  // unchanged.
  await submitAddress(`${site.toUpperCase().replace('/SITES', '/sites')}/Quiet-Cove?From=Me`)
  await isOnView('Quiet Cove')
  await leavePage()
  // With its hyphen this matches the address and not the name 'Quiet Cove', so it shows that
  // addresses are searched as well.
  await typeInto(page, 'search-input', 'quiet-c')
  await expect
    .poll(() => page.getByTestId('SEARCH_RESULT_ITEM_DESCRIPTION').allInnerTexts())
    .toEqual([`${site}/Quiet-Cove?From=Me`])
  await press(page, 'search-clear')
  // The three dApps visited before and Quiet Cove. As the latest it comes first, so the first
  // remove button takes away just that one.
  await expect.poll(async () => (await results()).length).toBe(4)
  await shoot(page, 'discover-history')
  await page.getByTestId('SEARCH_RESULT_ITEM_REMOVE').first().click()
  await expect.poll(results).toEqual(['Tide Pool', 'Orchard', 'Solar Share'])
  await press(page, 'clear-history')
  await sees(page, 'history-empty')
  await press(page, 'BackButtonGenericHeader-BaseIcon-backButton')
})

test('a new tab begins with the search, from the browser and from its tabs', async () => {
  await press(page, 'discover-search')
  await submitAddress(`${services.sites}/one`)
  await isOnView('One')
  await press(page, 'browser-more')
  await page.getByText('Open new tab').click()
  await sees(page, 'SearchScreen')
  await submitAddress(`${services.sites}/two`)
  await isOnView('Two')
  await press(page, 'URL-bar-tabs-button')
  await press(page, 'new-tab')
  await sees(page, 'SearchScreen')
  // Going back from the search without an address must end at Discover, not at an empty tab.
  await press(page, 'BackButtonGenericHeader-BaseIcon-backButton')
  await sees(page, 'DiscoverScreen')
})

test('a page that Home’s scanner finds opens over Discover', async () => {
  const copied = 'https://menu.example/Table?number=4'
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  // The text is passed as an argument because the function runs in the browser, where the test's
  // variables do not exist.
  await page.evaluate(text => navigator.clipboard.writeText(text), copied)
  await press(page, 'wallet-tab')
  await press(page, 'HomeScreen_scanButton')
  await press(page, 'CameraFooter-paste')
  // Names under .example are reserved and lead to no real site, so the address in the bar is
  // compared and not the page's content.
  await expect.poll(() => page.getByTestId('URL-bar-website-url').inputValue()).toBe(copied)
  await leavePage()
  await press(page, 'discover-search')
  await expect.poll(results).toContain('menu.example')
  await press(page, 'BackButtonGenericHeader-BaseIcon-backButton')
})

test('the catalogue and the banners outlast their services', async () => {
  // The catalogue was loaded by the earlier tests, so after the restart its rows can only come
  // from what the phone has kept.
  await control('faults', { match: '/app-hub/index.json', status: 500, body: 'down' })
  await control('faults', { match: '/node/main', status: 500 })
  // A banner that moves on by itself could slip away from under the finger.
  const banners = { showTamselBanner: true, showIronwellBanner: true, bannersAutoplay: false }
  await control('feature-flags', { discoveryFeature: banners })
  await restart(page)
  await typePin(page)
  await press(page, 'discover-tab')
  await sees(page, 'IronwellStakingBanner')
  await swipe(page, page.getByTestId('MossbayDaoBanner'))
  await press(page, 'TamselBanner')
  // The whole list is compared: the banner opens exactly one link, outside the wallet, and no
  // browser page appears.
  await expect
    .poll(() => page.evaluate(() => window.nembraDevice?.openedLinks))
    .toEqual([`${services.sites}/tamsel`])
  expect(await page.getByTestId('browser-page').count()).toBe(0)
  await scroll(500)
  await sees(page, 'dapp-row-anchor')
  await shoot(page, 'discover-services-down')
  await choose('Sustainability')
  // The kept catalogue still fills 'All', but with the node failing too this choice has nothing to
  // list and must say so.
  await seesText(page, 'No Dapp found')
  await control('reset')
})

test('a catalogue that failed at first is there as soon as the user comes back', async () => {
  const { page: other } = await openPhone({ platform: 'ios' })
  await control('faults', { match: '/app-hub/index.json', status: 500, body: 'down' })
  await importWallet(other, DEVNET_PHRASE)
  // Listening starts before the press and is awaited after it, so that a quick reply is not
  // missed. A reply with status 500 counts as well.
  const answer = other.waitForResponse(reply => reply.url().includes('/app-hub/index.json'))
  await press(other, 'discover-tab')
  await answer
  await atRest(other)
  await sees(other, 'ecosystem-loading')
  // A failed load must keep looking like loading; the message would claim that there are no dApps.
  expect(await other.getByText('No Dapp found').count()).toBe(0)
  await control('reset')
  // Leaving and coming back is all the user does here. The rows must then appear without a press
  // or a restart.
  await other.evaluate(() => {
    window.nembraDevice?.leave()
    window.nembraDevice?.comeBack()
  })
  await other.locator('[data-testid^=dapp-row-]').first().waitFor()
})
