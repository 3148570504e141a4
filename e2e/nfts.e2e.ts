/*
 * Walks through the NFT screens of the app against a local network: receiving, drawing, sending,
 * hiding, reporting and saving, and collections made to do harm. Most tests start from openNfts,
 * which imports the development wallet and waits for its first collection. The tests steer the
 * network through control, for instance to hold transactions back or delay a reply, and then check
 * what the page shows or which requests it made. They share that one network, so it is reset
 * before each of them.
 */
import { afterAll, beforeEach, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { HOSTILE_DRAWINGS } from '../localnet/services/hostileDrawings'
import { closeBrowser, control, openPhone, type Page, type PhoneOptions, shoot } from './phone'
import {
  agreeToConnect,
  atRest,
  createWallet,
  importWallet,
  press,
  proceedToStranger,
  restart,
  sees,
  seesText,
  typeInto,
  typePin,
} from './steps'

const RECIPIENT = `0x${'5e'.repeat(20)}`
const BACK = 'BackButtonHeader-BaseIcon-backButton'

beforeEach(() => control('reset'))
afterAll(closeBrowser)

async function openNfts(options?: PhoneOptions) {
  const phone = await openPhone(options)
  await importWallet(phone.page, DEVNET_PHRASE)
  await press(phone.page, 'nft-tab')
  await seesText(phone.page, 'Harbor Lights')
  return phone
}

/** Scrolls, as a finger does, until it is in sight. */
async function scrollTo(page: Page, testID: string | RegExp) {
  // If several elements match, the last in the document is taken. isVisible asks only whether the
  // element is rendered with a size, not whether it lies inside the viewport, so the loop ends
  // once the list has drawn it and the final call brings it into view. After 30 turns of 300, 9000
  // pixels in all, that call waits for the element and fails at the timeout.
  const target = page.getByTestId(testID).last()
  // The wheel acts on whatever lies under the pointer, so the pointer has to be over the list
  // first.
  await page.mouse.move(180, 400)
  for (let i = 0; i < 30 && !(await target.isVisible()); i++) {
    await page.mouse.wheel(0, 300)
    await atRest(page)
  }
  await target.scrollIntoViewIfNeeded()
  return target
}

async function holdCollection(page: Page, name: string) {
  const box = await page.getByText(name, { exact: true }).last().boundingBox()
  if (!box) throw new Error(`${name} is out of sight`)
  // The hold lands on the picture above the name: a name whose box starts at (20, 300) is held at
  // (50, 260).
  await page.mouse.move(box.x + 30, box.y - 40)
  // The button stays down until the menu is there, so the length of the hold follows the app and
  // not a fixed delay. Choosing an entry is left to the caller.
  await page.mouse.down()
  await sees(page, 'LongPressMenu-0')
  await page.mouse.up()
}

const goBack = async (page: Page) => {
  await press(page, BACK)
  await atRest(page)
}

test('the first NFT is announced, and found without a restart', async () => {
  const { context, page } = await openPhone()
  await createWallet(page)
  await press(page, 'settings-tab')
  // Opens the NFT screen by a link, as this wallet holds nothing yet. Without window.nembraDevice
  // the call does nothing, and the next press runs into its timeout.
  await page.evaluate(() => window.nembraDevice?.openLink('nembra://nfts'))
  await press(page, 'receive-nft')
  // The address is read from the label of the element around the code.
  const address = await page
    .getByTestId('QRCodeBottomSheet-code')
    .locator('xpath=..')
    .getAttribute('aria-label')
  await atRest(page)
  await page.mouse.click(180, 40)
  await atRest(page)
  await press(page, 'wallet-tab')
  await control('main/send', { to: address, token: 'NFT' })
  await page.getByText('You received a new NFT').last().waitFor()
  await shoot(page, 'nfts-notice')
  await page.getByText('See details').last().click()
  await seesText(page, 'Harbor Lights')
  await context.close()
})

const phones: PhoneOptions[] = [
  { platform: 'android', colorScheme: 'light' },
  { platform: 'ios', colorScheme: 'dark' },
]

test.each(phones)('every kind of media is drawn, and kept where it can be: %o', async options => {
  const { context, page } = await openNfts(options)
  const files: string[] = []
  // Listening starts before the collection is opened, so that its first files are counted too.
  page.on('request', request => {
    if (/\/(ipfs|arweave)\//.test(request.url())) files.push(request.url())
  })
  const look = async () => {
    await page.getByText('Mixed Media').last().click()
    // Goes from the highest token down, because scrollTo turns the wheel in one direction only.
    for (let token = 10; token > 0; token--) {
      const tile = await scrollTo(page, `nft-${token}`)
      await tile
        .locator('video, img')
        .last()
        .evaluate(
          media =>
            new Promise<void>(resolve => {
              // Both widths are 0 until the browser knows the size of the media, so a broken
              // picture stays at 0. Nothing here gives up: such a picture holds the test until the
              // test's own timeout.
              const isDrawn = () =>
                media instanceof HTMLVideoElement
                  ? media.videoWidth > 0
                  : (media as HTMLImageElement).naturalWidth > 0
              const timer = setInterval(() => {
                if (!isDrawn()) return
                clearInterval(timer)
                resolve()
              }, 50)
            }),
        )
      if (token === 4) await shoot(page, `nfts-media-${options.platform}`)
    }
  }
  await look()
  // Without this the comparison at the end would also pass if no file had ever been requested.
  expect(files.length).toBeGreaterThan(0)
  // What came together is written together, seconds later.
  await page.waitForTimeout(6000)
  // Collections further down may come on view only later.
  const loaded = new Set(files)
  await restart(page)
  await typePin(page)
  await press(page, 'nft-tab')
  // The array is emptied in place because the listener goes on pushing to it. "loaded" is a copy
  // and keeps the files of the first look.
  files.length = 0
  await look()
  // Films, and pictures beyond the limit, are loaded by whatever shows them.
  expect(files.filter(url => loaded.has(url) && !/clip\.webm|large\.png/.test(url))).toEqual([])
  await context.close()
})

test('a hostile collection runs nothing, and asks nobody in the phone’s own network', async () => {
  const { context, page } = await openNfts()
  const asked: string[] = []
  // control() sends its calls from the test process and not from the page, so a /control address
  // in this list can only come from something the page drew or ran.
  page.on('request', request => asked.push(request.url()))
  await page.getByText('Free coins').last().click()
  for (const token of [8, 3, 2, 1]) {
    await (await scrollTo(page, `nft-${token}`)).click()
    await sees(page, 'NFTDetail_media')
    await atRest(page)
    if (token === 1) await shoot(page, 'nfts-hostile')
    await goBack(page)
  }
  expect(asked.filter(url => /192\.168|\/control/.test(url))).toEqual([])
  // Stays undefined as long as no script of the collection has set it on the page.
  expect(await page.evaluate('window.scriptRan')).toBeUndefined()
  expect(await page.getByTestId('ErrorView').count()).toBe(0)
  await context.close()
})

test('pictures that ask for too much stop neither the NFTs, nor the history, nor the connected apps', async () => {
  const { context, page } = await openPhone()
  // Answers inside the browser for any path on that host, icon.png included, so each request gets
  // the heavy drawing whatever its ending says. The header lets the app read the body from another
  // origin.
  await context.route('https://pictures.example/**', route =>
    route.fulfill({
      body: HOSTILE_DRAWINGS['a megabyte that crosses itself'],
      contentType: 'image/svg+xml',
      headers: { 'access-control-allow-origin': '*' },
    }),
  )
  await importWallet(page, DEVNET_PHRASE)
  const account = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
  // This transfer provides the history row whose picture is awaited further down.
  await control('main/send', { to: account, token: 'HOSTILE' })
  await press(page, 'nft-tab')
  await page.getByText('Free coins').last().click()
  for (const token of [15, 14, 13, 12, 11, 10, 9]) {
    await (await scrollTo(page, `nft-${token}`)).click()
    await sees(page, 'NFTDetail_media')
    await atRest(page)
    if (token === 12) await shoot(page, 'nfts-mirrors')
    await press(page, BACK)
    await atRest(page)
  }
  await press(page, BACK)
  await press(page, 'history-tab')
  await sees(page, 'nft-media')
  await atRest(page)
  await shoot(page, 'nfts-mirrors-history')

  // One icon is fetched by its address, through the route above; the other carries its drawing
  // within itself and needs no request.
  const icons = [
    'https://pictures.example/icon.png',
    `data:image/svg+xml;base64,${btoa(HOSTILE_DRAWINGS['effects that double'] ?? '')}`,
  ]
  for (const [index, icon] of icons.entries()) {
    const { uri } = await control('dapp/connect', { url: `https://mirrors-${index}.example`, icon })
    await page.evaluate(link => window.nembraDevice?.incomingLinks.emit(link), uri)
    await agreeToConnect(page)
    // The second round presses the same button, so the first sheet has to be gone before it
    // starts.
    await page.getByTestId('ConnectBottomSheet_confirm').waitFor({ state: 'detached' })
  }
  // The app has to start again with both icons among its stored connections, and still be able to
  // list them and disconnect one.
  await restart(page)
  await typePin(page)
  await press(page, 'settings-tab')
  await page.getByText('Connected apps', { exact: true }).last().click()
  await press(page, 'connected-app')
  await press(page, 'connected-app-disconnect')
  await press(page, 'disconnect-confirm')
  await seesText(page, 'Successfully disconnected from app.')
  await shoot(page, 'nfts-mirrors-apps')
  await context.close()
})

test.each(phones)('an NFT is sent once, and stays in the history: %o', async options => {
  const { context, page } = await openNfts(options)
  await page.getByText('Night Market').last().click()
  const token = options.platform === 'ios' ? 11 : 12
  // Must come before the transfer is sent: while transactions are not taken, it stays pending long
  // enough to be looked at.
  await control('main/take-transactions', { on: false })
  await press(page, `nft-${token}`)
  await press(page, 'confirm-send-button')
  await typeInto(page, 'InsertAddressSendScreen_addressInput', RECIPIENT)
  await press(page, 'next-button')
  await proceedToStranger(page)
  await sees(page, 'Send_NFT_Recap_Screen')
  await page.getByTestId('NFTTransferCard').getByText('Night Market').waitFor()
  await shoot(page, `nfts-recap-${options.platform}`)
  await press(page, 'confirm-send-button')
  await typePin(page)
  await sees(page, 'nfts_title')

  await page.getByText('Night Market').last().click()
  await page.getByTestId(`nft-${token}`).getByText('Pending').waitFor()
  await press(page, `nft-${token}`)
  // While the first transfer is pending, the same NFT can't be sent a second time.
  expect(await page.getByTestId('confirm-send-button').last().isDisabled()).toBe(true)
  await shoot(page, `nfts-pending-${options.platform}`)
  await goBack(page)
  // Once the transaction is taken, the tile leaves the collection, and only then is the history
  // read.
  await control('main/take-transactions', { on: true })
  await page.getByTestId(`nft-${token}`).waitFor({ state: 'detached' })

  await press(page, 'history-tab')
  const row = page.getByTestId(/^NFT-TRANSFER-/).first()
  await row.getByText('Night Market').waitFor()
  await row.getByTestId('nft-media').waitFor()
  await shoot(page, `nfts-history-${options.platform}`)
  await row.click()
  await page.getByTestId('NFTTransferCard').getByText(`#${token}`).waitFor()
  await context.close()
})

test('what is hidden or reported can be reached and shown again', async () => {
  const { context, page } = await openNfts()
  const openHidden = async () => {
    await (await scrollTo(page, 'hidden-collections')).click()
    await sees(page, 'Blacklisted_Collections_Screen')
    await atRest(page)
  }
  const showAgain = async (name: string) => {
    await holdCollection(page, name)
    await press(page, 'LongPressMenu-0')
    // The text looked for has a straight apostrophe; the replace turns the curly one written here
    // into it.
    await page.getByText('You don’t have any hidden Collections'.replace('’', "'")).waitFor()
    await goBack(page)
    // openHidden has scrolled to the row of hidden collections, so the list is wound back to its
    // top before the name is sought there.
    await page.mouse.move(180, 400)
    await page.mouse.wheel(0, -5000)
    await page.getByText(name, { exact: true }).last().waitFor()
  }
  await atRest(page)
  await holdCollection(page, 'Harbor Lights')
  await press(page, 'LongPressMenu-0')
  await page.getByText('Harbor Lights').waitFor({ state: 'detached' })
  await atRest(page)
  // Hiding has to outlast a restart, so the collection is looked for among the hidden ones only
  // afterwards.
  await restart(page)
  await typePin(page)
  await press(page, 'nft-tab')
  await openHidden()
  await page
    .getByText('Harbor Lights')
    .last()
    .click({ position: { x: 5, y: 5 } })
  await sees(page, 'toggle-collection')
  await goBack(page)
  await openHidden()
  await showAgain('Harbor Lights')

  // A reported collection goes the same way as a hidden one: it leaves the list, and can be
  // brought back from the hidden ones.
  await page.getByText('Harbor Lights', { exact: true }).last().click()
  await press(page, 'report-collection')
  await press(page, 'NFT_Report_Collection_Confirm_Button')
  await press(page, 'confirm-report-button')
  await typePin(page)
  await press(page, 'NFT_Report_Success_Button')
  await page.getByText('Harbor Lights').waitFor({ state: 'detached' })
  await openHidden()
  await showAgain('Harbor Lights')
  await context.close()
})

test('pictures and films are saved to the device', async () => {
  const { context, page } = await openNfts()
  await page.getByText('Mixed Media').last().click()
  for (const [token, file] of [
    [5, 'Clip.webm'],
    [1, 'Photo.jpg'],
  ] as const) {
    await (await scrollTo(page, `nft-${token}`)).click()
    await atRest(page)
    const box = await page.getByTestId('NFTDetail_media').last().boundingBox()
    if (!box) throw new Error('no picture')
    await page.mouse.move(box.x + 100, box.y + 60)
    await page.mouse.down()
    await sees(page, 'LongPressMenu-0')
    await page.mouse.up()
    // The wait for the download begins together with the press. Begun after it, the wait could
    // miss a download that starts at once.
    const [download] = await Promise.all([page.waitForEvent('download'), press(page, 'LongPressMenu-0')])
    expect(download.suggestedFilename()).toBe(file)
    await seesText(page, 'NFT image saved to photo album')
    await page.getByText('Ok', { exact: true }).last().click()
    await goBack(page)
  }
  await context.close()
})

test('an answer for the chain that was left is dropped', async () => {
  const { context, page } = await openPhone()
  await importWallet(page, DEVNET_PHRASE)
  // Holds back the main network's list for six seconds, long enough to switch to the testnet while
  // it is still on its way.
  await control('faults', { match: '/indexer/main/api/v1/nfts/contracts', delayMs: 6000 })
  await press(page, 'nft-tab')
  await press(page, 'settings-tab')
  await page.getByText('Networks', { exact: true }).last().click()
  await press(page, 'selected-network')
  await press(page, 'network-testnet')
  await atRest(page)
  await press(page, 'nft-tab')
  await seesText(page, 'Harbor Lights')
  // The delayed request was made before the switch, so a full six seconds counted from here
  // outlast it. Had the late reply been used, Night Market would now be on view.
  await page.waitForTimeout(6000)
  expect(await page.getByText('Night Market').count()).toBe(0)
  await context.close()
})
