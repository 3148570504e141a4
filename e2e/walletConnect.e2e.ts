import { afterAll, beforeAll, expect, test } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { localnetUrl } from './network'
import { type BrowserContext, closeBrowser, control, openPhone, type Page, shoot } from './phone'
import { importWallet, press, sees, seesText, typePin } from './steps'

let context: BrowserContext
let page: Page
/** Who the verification service says is asking. */
let origin = 'https://exchange.example'

const dapps = async () => (await fetch(`${localnetUrl}/control/dapp`)).json()

/** Another app on the phone has put the code there. */
async function copyCode(options = {}) {
  const { uri } = await control('dapp/connect', options)
  await page.evaluate(text => {
    window.nembraDevice.clipboard = text
  }, uri)
  return uri
}

beforeAll(async () => {
  ;({ context, page } = await openPhone())
  await context.route('https://verify.walletconnect.org/**', route =>
    route.fulfill({ json: { origin, isScam: false }, headers: { 'access-control-allow-origin': '*' } }),
  )
  await importWallet(page, DEVNET_PHRASE)
})
afterAll(async () => {
  await context?.close()
  await closeBrowser()
})

test('a pasted code connects a dApp', async () => {
  await copyCode()
  await press(page, 'HomeScreen_scanButton')
  await sees(page, 'CameraFooter-paste')
  await shoot(page, 'wc-scanner')
  await press(page, 'CameraFooter-paste')
  await sees(page, 'ConnectBottomSheet_confirm')
  await page.waitForTimeout(700)
  await shoot(page, 'wc-connect')
  await press(page, 'ConnectBottomSheet_confirm')
  await seesText(page, 'Successfully connected to Exchange.')
  expect((await dapps()).sessions).toHaveLength(1)
})
