import type { Page } from 'playwright-core'
import { decodeRootEntry, encodeRootEntry, ROOT_ENTRY } from '@/security/rootEntry'
import { withYearsOfUse } from './heavyState'
import { median } from './median'
import { openWebApp } from './openWebApp'
import type { Row } from './Row'

type Entries = Record<string, string>

const PIN = '012345'
const RUNS = 7
const WALLET_ENTRY = `user_encrypted_storage_V2\\${ROOT_ENTRY}`
const SEED = '/stored-entries'

/** A browser's own storage ends at five megabytes, a phone's doesn't. */
function useRoomyStorage(seedPath: string): void {
  const methods = {
    getItem(this: Entries, key: string) {
      return Object.hasOwn(this, key) ? this[key] : null
    },
    setItem(this: Entries, key: string, value: string) {
      this[key] = value
    },
    removeItem(this: Entries, key: string) {
      delete this[key]
    },
  }
  const request = new XMLHttpRequest()
  request.open('GET', seedPath, false)
  request.send()
  const storage = Object.assign(Object.create(methods), JSON.parse(request.responseText))
  Object.defineProperty(window, 'localStorage', { value: storage })
}

async function typePin(page: Page, digits = PIN) {
  for (const digit of digits) await page.getByRole('button', { name: digit, exact: true }).last().click()
}

/** From the first screen of a new user to the home screen with nothing above it. */
async function createWallet(page: Page) {
  await page.getByTestId('create-wallet').click()
  await typePin(page)
  // The dots empty themselves before they take the next entry.
  await page.waitForTimeout(700)
  await typePin(page)
  await page.getByTestId('Backup_later_button').click()
}

const readEntries = (page: Page) => page.evaluate((): Entries => ({ ...localStorage }))

/** The key of the open wallet's state, from the component that hands it out. */
const readStateKey = (page: Page) =>
  page.evaluate(() => {
    // biome-ignore lint/suspicious/noExplicitAny: the library's own records have no public type
    const element = document.getElementById('root') as any
    const name = Object.keys(element).find(key => key.startsWith('__reactContainer'))
    const left = [element[name ?? '']]
    for (let fiber = left.pop(); fiber; fiber = left.pop()) {
      const key = fiber.memoizedProps?.value?.stateStore?.encryptionKey
      if (key) return String(key)
      left.push(...[fiber.sibling, fiber.child].filter(Boolean))
    }
    throw new Error('The wallet is not open')
  })

/** A phone whose stored entries can be changed between two starts. */
export async function openStoredWallet() {
  let entries: Entries = {}
  const page = await (await openWebApp()).newPage()
  await page.route(`**${SEED}`, route => route.fulfill({ json: entries }))
  await page.addInitScript(useRoomyStorage, SEED)
  await page.goto('/')
  await createWallet(page)
  // What was written by then is whole: the first write after the unlock waits for a second.
  await page.waitForTimeout(3000)
  const key = await readStateKey(page)
  const small = await readEntries(page)
  const state = decodeRootEntry(small[WALLET_ENTRY], key)
  const heavy = { ...small, [WALLET_ENTRY]: encodeRootEntry(withYearsOfUse(state), key) }

  /** From the last digit of the PIN until the balances show, in ms. */
  async function unlock(stored: Entries): Promise<number> {
    entries = stored
    await page.goto('/')
    await page.getByTestId('StandaloneLockScreen').waitFor()
    await page.getByTestId('splash-cover').waitFor({ state: 'detached' })
    await typePin(page, PIN.slice(0, -1))
    await page.evaluate(() => {
      const state = Object.assign(window, { openedAfter: 0 })
      let start = 0
      addEventListener('click', () => {
        start = performance.now()
      })
      const look = () => {
        if (document.querySelector('[data-testid="QSK_balance"]'))
          state.openedAfter = performance.now() - start
        else requestAnimationFrame(look)
      }
      look()
    })
    await page
      .getByRole('button', { name: PIN.slice(-1), exact: true })
      .last()
      .click()
    const openedAfter = await page.waitForFunction(() => Reflect.get(window, 'openedAfter'))
    return Number(await openedAfter.jsonValue())
  }
  return { page, small, heavy, unlock, readEntries: () => readEntries(page) }
}

/** From the PIN to the home screen with 23 MB of stored state, as a multiple of that of a new wallet. */
export async function benchHeavyUnlock(): Promise<Row> {
  const wallet = await openStoredWallet()
  // The first start of the wallet moves what earlier versions stored elsewhere.
  await wallet.unlock(wallet.heavy)
  await wallet.page.waitForTimeout(5000)
  const heavy = await wallet.readEntries()
  const times = { small: [] as number[], heavy: [] as number[] }
  for (let run = 0; run < RUNS; run++) {
    times.small.push(await wallet.unlock(wallet.small))
    times.heavy.push(await wallet.unlock(heavy))
  }
  await wallet.page.context().close()
  return {
    name: 'Unlock of a heavy wallet / of a small one',
    measured: median(times.heavy) / median(times.small),
    budget: 1.8,
  }
}
