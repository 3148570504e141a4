import { mkdirSync } from 'node:fs'
import path from 'node:path'
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core'
import { expect } from 'vitest'
import { findChromium } from '../scripts/chromium.mjs'
import { appUrl, localnetUrl } from './network'
import { atRest } from './steps'

export interface PhoneOptions {
  platform?: 'ios' | 'android'
  colorScheme?: 'light' | 'dark'
  /** What the phone is set to. */
  locale?: string
  width?: number
  height?: number
  /** "reduce": the owner has switched animations off. */
  reducedMotion?: 'reduce' | 'no-preference'
}

let browser: Promise<Browser> | undefined

/** A fresh phone: an empty profile with the app open at a phone's size. */
export async function openPhone({
  platform = 'android',
  colorScheme = 'light',
  locale = 'en-US',
  width = 375,
  height = 740,
  reducedMotion = 'no-preference',
}: PhoneOptions = {}) {
  browser ??= chromium.launch({ executablePath: findChromium() })
  const context = await (await browser).newContext({
    viewport: { width, height },
    hasTouch: true,
    colorScheme,
    locale,
    reducedMotion,
  })
  // A busy machine is slow, not wrong.
  context.setDefaultTimeout(60_000)
  const page = await context.newPage()
  await page.goto(`${appUrl}/?phone=${platform}`)
  return { context, page }
}

/** Keeps a picture of each page that is still open: a failed test leaves its own behind. */
export async function closeBrowser() {
  const running = await browser
  const pages = running?.contexts().flatMap(context => context.pages()) ?? []
  const file = path.basename(expect.getState().testPath ?? '', '.e2e.ts')
  // Best effort: what failed may be the page itself.
  await Promise.allSettled(pages.map((page, index) => keepPicture(page, `last-${file}-${index}`)))
  await running?.close()
  browser = undefined
}

/** Calls the local network's control interface. */
export async function control(call: string, body: unknown = {}) {
  const reply = await fetch(`${localnetUrl}/control/${call}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  })
  if (!reply.ok) throw new Error(`${call}: ${reply.status} ${await reply.text()}`)
  return reply.json()
}

const shots = path.resolve(__dirname, '../test-results/screenshots')

async function keepPicture(page: Page, name: string) {
  mkdirSync(shots, { recursive: true })
  await page.screenshot({ path: path.join(shots, `${name}.png`) })
}

/** Keeps a picture of what has come to rest, for people to look at; no test compares them. */
export async function shoot(page: Page, name: string) {
  await atRest(page)
  await keepPicture(page, name)
}

export type { BrowserContext, Page }
