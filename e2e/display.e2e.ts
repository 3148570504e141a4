/*
 * Checks what depends on timing and window size: sheets with reduced motion, taps that come very
 * early or twice, and layouts that follow a resized window. Each test opens its own phone and
 * closes its context at the end, so none relies on another. Where the moment or place of a tap
 * matters, raw mouse events at measured coordinates replace Playwright's own clicks, which would
 * wait for an element to be ready.
 */
import type { Locator } from 'playwright-core'
import { afterAll, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { services } from './network'
import { closeBrowser, openPhone, type Page, shoot } from './phone'
import {
  agreeToConnect,
  atRest,
  coinsOf,
  createWallet,
  importWallet,
  prepareTransfer,
  press,
  pressBack,
  pressOnPage,
  pressText,
  restart,
  sees,
  typeInto,
  typePin,
} from './steps'

const DAPP = `${services.pages.replace('127.0.0.1', 'localhost')}/dapp.html`
/**
 * Used by no other test in these three sets, so its balance can be compared with exactly the
 * amount sent.
 */
const RECIPIENT = `0x${'7d'.repeat(20)}`
const FOLDED = { width: 375, height: 740 }
const UNFOLDED = { width: 673, height: 841 }
/** Two apps on one screen. */
const SHARED = { width: 375, height: 400 }
const TURNED = { width: 740, height: 375 }

afterAll(closeBrowser)

const closed = (page: Page) => page.getByRole('dialog').waitFor({ state: 'detached' })

/**
 * Gives coordinates for `page.mouse`, which clicks there at once, whatever is moving or lying on
 * top.
 */
async function middleOf(target: Locator) {
  const box = await target.boundingBox()
  if (!box) throw new Error('nothing to tap')
  return [box.x + box.width / 2, box.y + box.height / 2] as const
}

/** On the backdrop of a sheet, above something that must not take the second tap. */
async function tapTwice(page: Page, beneath: string) {
  // Measured before the sheet opens; afterwards the tap at this point lands on the backdrop, with
  // the element beneath it.
  const middle = await middleOf(page.getByTestId(beneath))
  const tap = async () => {
    await page.mouse.click(...middle)
    // Read from the page's own clock, as is the later time, so the two can be subtracted.
    return page.evaluate(() => performance.now())
  }
  // Repeats until the sheet was gone less than 150 ms after the first tap. After 120 ms the second
  // tap follows; after 200 ms the round is thrown away and the sheet opened again.
  for (let isDouble = false; !isDouble; ) {
    await press(page, 'AccountCard_addressButton')
    await atRest(page)
    const first = await tap()
    await closed(page)
    // On a busy machine it can come too late to belong to the first.
    isDouble = (await page.evaluate(() => performance.now())) - first < 150
    if (isDouble) await tap()
    await atRest(page)
  }
}

test('with less motion, sheets open and close in every way, and a dApp and a friend get their coins', async () => {
  const { context, page } = await openPhone({ platform: 'ios', reducedMotion: 'reduce' })
  await importWallet(page, DEVNET_PHRASE)
  const ways = [
    () => page.mouse.click(180, 40),
    async () => {
      const handle = await page.getByRole('dialog').getByRole('heading').first().boundingBox()
      if (!handle) throw new Error('the sheet is out of sight')
      await page.mouse.move(180, handle.y - 30)
      await page.mouse.down()
      await page.mouse.move(180, 735, { steps: 8 })
      await page.mouse.up()
    },
    () => press(page, 'selectAccount'),
  ]
  // Each way is used twice, so that each one also has to work after the others have closed the
  // sheet.
  for (const close of [...ways, ...ways]) {
    await press(page, 'AccountCard_changeAccountButton')
    // A trial click runs Playwright's checks, such as being stable and not covered, without
    // pressing. It proves that the sheet is usable.
    await page.getByTestId('selectAccount').click({ trial: true })
    await atRest(page)
    await close()
    await closed(page)
    await press(page, 'AccountCard_addressButton')
    await page.getByTestId('QRCodeBottomSheet-copy-address').click({ trial: true })
    await atRest(page)
    await page.mouse.click(180, 40)
    await closed(page)
  }
  await tapTwice(page, 'HomeScreen_networkButton')
  // If the second tap had gone through to the network button, its sheet would be open now.
  expect(await page.getByTestId('selected-network').count()).toBe(0)

  await press(page, 'settings-tab')
  await pressText(page, 'Get support')
  const dapp = page.frameLocator('[data-testid=browser-page]').last()
  await dapp.getByText('Stands in for').waitFor()
  await typeInto(page, 'URL-bar-website-url', DAPP)
  await page.keyboard.press('Enter')
  await pressOnPage(page, dapp.locator('#certificate'))
  await agreeToConnect(page)
  await sees(page, 'CertificateBottomSheet')
  await atRest(page)
  await press(page, 'CertificateBottomSheet_confirm')
  await typePin(page)
  await dapp.locator('#answers li').getByText('signature').waitFor()
  await pressBack(page)
  await press(page, 'wallet-tab')

  await prepareTransfer(page, { recipient: RECIPIENT, amount: '2' })
  await press(page, 'confirm-send-button')
  await typePin(page)
  // Two coins at 18 decimals. The poll covers the time until the transfer is in a block.
  await expect.poll(async () => (await coinsOf(RECIPIENT)).QSK).toBe(2n * 10n ** 18n)
  await context.close()
})

test('a tap right after a change of tab counts, and one as soon as a sheet is out of sight', async () => {
  const { context, page } = await openPhone({ platform: 'ios' })
  await createWallet(page)
  // Skips the wait for the element to stand still, so the tap falls as early as a quick finger's
  // would.
  const tapAtOnce = async (target: Locator) => page.mouse.click(...(await middleOf(target)))
  // The second time, the screen was there before.
  for (const _ of [1, 2]) {
    await press(page, 'settings-tab')
    const row = page.getByText('Transactions', { exact: true }).last()
    await row.waitFor()
    await tapAtOnce(row)
    await sees(page, 'SettingsTransactionsScreen')
    await press(page, 'settings-tab')
    await press(page, 'wallet-tab')
    await press(page, 'AccountCard_addressButton')
    await sees(page, 'QRCodeBottomSheet-copy-address')
    await atRest(page)
    // Started before the tap and awaited after it, so it records the heading's place in each frame
    // until the dialog leaves the document.
    const framesAfterwards = page.evaluate(async () => {
      const dialog = document.querySelector('[role=dialog]')
      const heading = dialog?.querySelector('[role=heading]')
      const places: number[] = []
      while (dialog?.isConnected) {
        places.push(heading?.getBoundingClientRect().top ?? 0)
        await new Promise(requestAnimationFrame)
      }
      const last = places.at(-1) ?? 0
      // Counts the frames in which the sheet was within 2 pixels of its last place. With tops of
      // 300, 500, 699, 700 and 700 that is three. Ten or more would mean that the sheet lingers
      // out of sight and still catches taps.
      return places.filter(place => place > last - 2).length
    })
    await page.mouse.click(180, 40)
    expect(await framesAfterwards).toBeLessThan(10)
  }
  await context.close()
})

test('the PIN, sheets and charts follow the window, however it is turned, shared or unfolded', async () => {
  const { context, page } = await openPhone(SHARED)
  await importWallet(page, DEVNET_PHRASE)
  // The target's top, bottom and right edge must lie within the window. A missing box counts as
  // not yet, so the poll goes on.
  const isOnView = (target: Locator, { width, height }: typeof SHARED) =>
    expect
      .poll(async () => {
        const box = await target.boundingBox()
        return box !== null && box.y >= 0 && box.y + box.height <= height && box.x + box.width <= width
      })
      .toBe(true)
  const chart = page.getByTestId('R3AP_card').locator('svg').last()
  // The folded size comes again at the end because a chart that has grown must also shrink: 343
  // pixels wide at 375, 641 at 673, 708 at 740.
  for (const size of [FOLDED, UNFOLDED, TURNED, FOLDED]) {
    await page.setViewportSize(size)
    await expect.poll(async () => (await chart.boundingBox())?.width).toBe(size.width - 32)
  }

  await press(page, 'AccountCard_changeAccountButton')
  await atRest(page)
  // The sheet stays open through all sizes, so it has to adapt while shown and not only when it
  // opens.
  for (const size of [SHARED, UNFOLDED, TURNED, FOLDED]) {
    await page.setViewportSize(size)
    await isOnView(page.getByTestId('selectAccount'), size)
  }
  await press(page, 'selectAccount')
  await closed(page)

  await press(page, 'R3AP_card')
  const large = page.getByTestId('AssetChart')
  for (const size of [UNFOLDED, FOLDED]) {
    await page.setViewportSize(size)
    await expect
      .poll(async () => (await large.locator('svg').first().boundingBox())?.width)
      .toBe(size.width - 32)
  }

  await restart(page)
  // After the restart the PIN is asked for. The shared size comes first and last, so the keys must
  // fit both at the start and after shrinking, and the PIN is then typed in that low window.
  for (const size of [SHARED, UNFOLDED, SHARED]) {
    await page.setViewportSize(size)
    for (const key of ['1', '0', 'Delete'])
      await isOnView(page.getByRole('button', { name: key, exact: true }), size)
  }
  await shoot(page, 'display-pin-shared')
  await typePin(page)
  await sees(page, 'wallet-tab')
  await context.close()
})
