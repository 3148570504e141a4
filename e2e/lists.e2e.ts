/*
 * Drives the app's component gallery in a browser, to see how rows and menus take swipes and long
 * presses. Each test opens a phone of its own through openLists, acts on one element, and reads
 * the outcome from the page: openRows names the rows with something drawn out of place, and the
 * element "said" repeats what was chosen.
 */
import { afterAll, expect, test } from 'vitest'
import { appUrl } from './network'
import { closeBrowser, openPhone, type Page } from './phone'
import { atRest, swipe } from './steps'

afterAll(closeBrowser)

async function openLists() {
  const { page } = await openPhone()
  await page.goto(`${appUrl}/?gallery=components`)
  await page.getByTestId('said').scrollIntoViewIfNeeded()
  return page
}

/** The rows that stand to the left of their place. */
const openRows = (page: Page) =>
  page.getByTestId(/^row-/).evaluateAll(rows => {
    // m41 is the horizontal shift in pixels. A transform of "none" parses to the identity and
    // gives 0, so a shift of -3 still counts as in place and one of -40 as open.
    const isMoved = (element: Element) => new DOMMatrix(getComputedStyle(element).transform).m41 < -5
    return rows
      .filter(row => Array.from(row.querySelectorAll('*')).some(isMoved))
      .map(row => row.getAttribute('data-testid'))
  })

test('a row that was swiped open takes nothing of it to the item that is drawn in it next', async () => {
  const page = await openLists()
  const row = page.getByTestId('row-Friend 2')
  await row.scrollIntoViewIfNeeded()
  await swipe(page, row)
  expect(await openRows(page)).toEqual(['row-Friend 2'])
  for (let i = 0; i < 8; i++) {
    await page.mouse.wheel(0, 150)
    await atRest(page)
  }
  await page.getByTestId('row-Friend 20').waitFor()
  expect(await openRows(page)).toEqual([])
})

test('a row follows a finger that rested on it before it swiped', async () => {
  const page = await openLists()
  const row = page.getByTestId('row-Friend 2')
  await row.scrollIntoViewIfNeeded()
  await swipe(page, row, { rest: 560 })
  // By now a hint that went on would have closed the row.
  await page.waitForTimeout(300)
  expect(await openRows(page)).toEqual(['row-Friend 2'])
  await row.getByTestId('DeleteUnderlay_DeleteIcon').click()
})

test('a long press opens the menu around something that can itself be pressed', async () => {
  const page = await openLists()
  const said = page.getByTestId('said')
  const pressable = page.getByTestId('long-press')
  await pressable.click({ delay: 800 })
  await page.getByTestId('LongPressMenu-1').click()
  await expect.poll(() => said.innerText()).toBe('Menu 1')
  // The same element, pressed without the delay, must still reach its own handler after the menu
  // has been open.
  await pressable.click()
  await expect.poll(() => said.innerText()).toBe('Pressed briefly')
})
