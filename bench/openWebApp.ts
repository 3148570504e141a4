import { chromium } from 'playwright-core'
import { serveFolder } from '../e2e/staticServer'
import { startLocalnet } from '../localnet/startLocalnet'
import { findChromium } from '../scripts/chromium.mjs'
import { exportWeb } from './exportWeb'

const LOCALNET_PORT = 28669

async function start() {
  const localnet = await startLocalnet({ port: LOCALNET_PORT })
  const folder = exportWeb('.', 'bench-web', {
    EXPO_PUBLIC_LOCALNET_URL: localnet.url,
    EXPO_PUBLIC_GALLERIES: '1',
  })
  const site = await serveFolder(folder)
  const browser = await chromium.launch({ executablePath: findChromium() })
  return {
    localnetUrl: localnet.url,
    /** A page of a fresh phone, not yet at any address. */
    async newPage() {
      const context = await browser.newContext({
        viewport: { width: 360, height: 740 },
        hasTouch: true,
        locale: 'en-US',
        baseURL: site.url,
      })
      return context.newPage()
    },
    async stop() {
      await browser.close()
      await site.stop()
      await localnet.stop()
    },
  }
}

let running: ReturnType<typeof start> | undefined

/** The browser build with a local network of its own: built once for all measurements. */
export const openWebApp = () => {
  running ??= start()
  return running
}

export async function closeWebApp(): Promise<void> {
  const app = await running
  running = undefined
  await app?.stop()
}
