/*
 * Checks that what a dApp asks to have signed can be read to its end before the PIN is asked for.
 * Requests go out through the control service; the tests then press the sign button from view to
 * view and collect the numbered marks that are readable, so a skipped part shows up as missing
 * numbers. Phone, wallet and connection are shared, so each test has to settle its requests, by
 * PIN or by rejection, before the next one starts. The last test takes away the verified origin
 * and connects anew, which is why it has to stay last.
 */
import { Interface } from 'ethers'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { DEVNET_CONTRACTS, DEVNET_PHRASE } from '@/constants/devnet'
import { appUrl, localnetUrl } from './network'
import { type BrowserContext, closeBrowser, control, openPhone, type Page, shoot } from './phone'
import {
  agreeToConnect,
  asksForPin,
  atRest,
  expectAbove,
  importWallet,
  isAbove,
  pressText,
  readOn,
  sees,
  seesText,
  typePin,
} from './steps'

const SLOW = { timeout: 30_000 }
const ACCOUNT = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
const TOKENS = new Interface(['function transfer(address, uint256)'])
const MILLI = 10n ** 15n

let context: BrowserContext
let page: Page
/** Who the verification service says is asking; empty while nobody can tell. */
let origin = 'https://exchange.example'

/**
 * Gets a link from the control service, hands it to the app as an incoming one and agrees. The
 * requests made by ask need this connection.
 */
async function connect() {
  const { uri } = await control('dapp/connect')
  await page.evaluate(link => window.nembraDevice?.incomingLinks.emit(link), uri)
  await agreeToConnect(page)
  await seesText(page, 'Successfully connected to Exchange.')
}

/**
 * Sends a request and gives back a function that waits for its answer, so that a test can read and
 * sign in between. Answers are found by the number given to the request, which keeps two open
 * requests apart.
 */
async function ask(method: string, params: unknown) {
  const { number } = await control('dapp/request', { method, params })
  const find = async () => {
    const { answers } = await (await fetch(`${localnetUrl}/control/dapp`)).json()
    return answers.find((answer: { number: number }) => answer.number === number)
  }
  return async () => {
    // The poll only tells that the answer has come; it is then fetched once more to be returned.
    await expect.poll(find, SLOW).toBeDefined()
    return find()
  }
}

/** The marks, such as "#17;", that can be read now: neither cut, nor under the buttons. */
const marksOnView = (list: string, button: string) =>
  page.evaluate(
    ([listId, title]) => {
      // The last match is taken here and for the button, since screens beneath may hold elements
      // with the same name.
      const frame = Array.from(document.querySelectorAll(`[data-testid="${listId}"]`)).at(-1)
      const buttons = Array.from(document.querySelectorAll('[role=button], button'))
      const above = buttons.filter(element => element.textContent === title).at(-1)
      if (!frame || !above) return []
      const top = frame.getBoundingClientRect().top
      // The view ends where the list does or where the button begins, whichever is higher up; text
      // behind the button can't be read.
      const bottom = Math.min(frame.getBoundingClientRect().bottom, above.getBoundingClientRect().top)
      const found: string[] = []
      const walker = document.createTreeWalker(frame, NodeFilter.SHOW_TEXT)
      for (let node = walker.nextNode(); node; node = walker.nextNode()) {
        // Finds marks such as "#17;" and addresses made of 38 zeros and two digits, which is the
        // form of the recipients 10 to 29 below. The semicolon ends the number, so a cut "#17;"
        // can't pass for "#1;".
        for (const match of (node.textContent ?? '').matchAll(/#\d+;|0x0{38}\d\d/g)) {
          // A range measures the mark alone. The text node around it may run over many lines, of
          // which only some are in view.
          const range = document.createRange()
          range.setStart(node, match.index)
          range.setEnd(node, match.index + match[0].length)
          const box = range.getBoundingClientRect()
          // A box may stick out by one pixel at either edge and still count as readable.
          if (box.top >= top - 1 && box.bottom <= bottom + 1) found.push(match[0])
        }
      }
      return found
    },
    [list, button] as const,
  )

/** Presses on until `isThere`, and gives what could be read on the way. */
async function read(button: string, isThere = () => asksForPin(page), list = 'request-scroll') {
  // Views may overlap: a mark that is seen twice stays in the set once.
  const seen = new Set<string>()
  await readOn(page, button, isThere, async () => {
    for (const mark of await marksOnView(list, button)) seen.add(mark)
  })
  return seen
}

const recipient = (index: number) => `0x${String(index).padStart(40, '0')}`
/**
 * The recipients end in 10 to 29. The tenth gets 9,000,000 thousandths, which is 9,000 QSK, and
 * the other 19 get 0.001 each; together that makes the 9,000.019 QSK expected above the button in
 * the first test.
 */
const payments = Array.from({ length: 20 }, (_, index) => ({
  to: recipient(index + 10),
  value: String(index === 9 ? 9_000_000n * MILLI : MILLI),
}))
const recipients = payments.map(({ to }) => to)
/**
 * 150 marks, each followed by a sentence in the rules, so that a gap in what was read can be named
 * by its numbers.
 */
const marks = Array.from({ length: 150 }, (_, index) => `#${index};`)
const rules = marks.map(mark => `${mark} The rules of the quay.`).join(' ')

beforeAll(async () => {
  ;({ context, page } = await openPhone({ width: 360, height: 640 }))
  // The handler reads origin at each request, not when the route is set up. Once the last test
  // empties it, the requests are aborted. The header lets the app read a reply that comes from
  // another site.
  await context.route('https://verify.walletconnect.org/**', route =>
    origin
      ? route.fulfill({ json: { origin, isScam: false }, headers: { 'access-control-allow-origin': '*' } })
      : route.abort(),
  )
  await importWallet(page, DEVNET_PHRASE)
  await connect()
})
afterAll(closeBrowser)

test('a payment in the middle of a long transaction is seen before the PIN is asked for', async () => {
  const answer = await ask('morvek_sendTransaction', [{ message: payments }])
  await sees(page, 'SendTransactionScreen')
  await atRest(page)
  await shoot(page, 'reading-first')
  await expectAbove(page, 'SIGN AND SEND', '9,000.019 QSK')
  const seen = await read('SIGN AND SEND')
  // Comparing the missing ones with an empty list makes a failure name them.
  expect(recipients.filter(address => !seen.has(address))).toEqual([])
  await typePin(page)
  expect((await answer()).result.txid).toMatch(/^0x/)
})

// Both carry the same 150 marks: the message as one long text in hex, the typed data as the
// entries of an array.
test.each([
  ['message', 'personal_sign', [`0x${Buffer.from(rules).toString('hex')}`, ACCOUNT], 'SignMessageScreen'],
  [
    'typed data',
    'morvek_signTypedData',
    [
      {
        domain: { name: 'Exchange', version: '1', chainId: 1 },
        types: { Order: [{ name: 'rules', type: 'string[]' }] },
        value: { rules: marks },
      },
    ],
    'SignDataMessageScreen',
  ],
] as const)('a long %s is seen to its end, line by line', async (_, method, params, screen) => {
  const answer = await ask(method, params)
  await sees(page, screen)
  const seen = await read('SIGN')
  expect(marks.filter(mark => !seen.has(mark))).toEqual([])
  await typePin(page)
  expect((await answer()).result).toMatch(/^0x/)
})

test('so are certificates, the second as well as the first', async () => {
  const message = { purpose: 'agreement', payload: { type: 'text', content: rules } }
  // Both requests are sent before the first is answered, so the second is already waiting while
  // the first is read. Each gets a set of its own, so marks seen in the first don't count for the
  // second.
  const answers = [
    await ask('morvek_signCertificate', [{ message }]),
    await ask('morvek_signCertificate', [{ message }]),
  ]
  for (const answer of answers) {
    await sees(page, 'CertificateBottomSheet_confirm')
    // Passing undefined keeps the default check for the PIN, while the name of the list is
    // replaced.
    const seen = await read('Sign', undefined, 'certificate-content')
    expect(marks.filter(mark => !seen.has(mark))).toEqual([])
    await typePin(page)
    expect((await answer()).result.signature).toMatch(/^0x/)
  }
})

/** Unfolds the phone, or lets two apps share its screen, and back, every four views. */
async function readTurning(button: string, sizes: [number, number][], list?: string) {
  const seen = new Set<string>()
  const look = async () => {
    for (const mark of await marksOnView(list ?? 'request-scroll', button)) seen.add(mark)
  }
  let views = 0
  await readOn(
    page,
    button,
    () => asksForPin(page),
    async () => {
      // Looks at the old size and again at the new one, since a change of width wraps the text
      // anew and moves the marks.
      await look()
      // With two sizes, views 1 to 3 use the first, 4 to 7 the second and 8 to 11 the first again.
      // With a single size nothing turns. An empty list of sizes would give no entry, hence the
      // fallback.
      const [width, height] = sizes[Math.floor(++views / 4) % sizes.length] ?? [360, 640]
      await page.setViewportSize({ width, height })
      await atRest(page)
      await look()
    },
  )
  // The page is shared, so the next test gets the size with which the phone was opened.
  await page.setViewportSize({ width: 360, height: 640 })
  await atRest(page)
  return seen
}

test('a phone that is unfolded on the way skips nothing', async () => {
  const more = Array.from({ length: 400 }, (_, index) => `#${index};`)
  const text = more.map(mark => `${mark} rules of`).join(' ')
  const answer = await ask('personal_sign', [`0x${Buffer.from(text).toString('hex')}`, ACCOUNT])
  await sees(page, 'SignMessageScreen')
  const seen = await readTurning('SIGN', [
    [360, 640],
    [800, 640],
  ])
  expect(more.filter(mark => !seen.has(mark))).toEqual([])
  await typePin(page)
  expect((await answer()).result).toMatch(/^0x/)
})

test('a long certificate can be read and signed on half a screen', async () => {
  // Set before the request comes, so that the sheet opens on the small screen. The single size
  // given to readTurning keeps it until the end, when the usual one returns.
  await page.setViewportSize({ width: 375, height: 400 })
  const message = { purpose: 'agreement', payload: { type: 'text', content: rules } }
  const answer = await ask('morvek_signCertificate', [{ message }])
  await sees(page, 'CertificateBottomSheet_confirm')
  const seen = await readTurning('Sign', [[375, 400]], 'certificate-content')
  expect(marks.filter(mark => !seen.has(mark))).toEqual([])
  await typePin(page)
  expect((await answer()).result.signature).toMatch(/^0x/)
})

test('a finger goes as fast as it likes', async () => {
  const answer = await ask('personal_sign', [`0x${Buffer.from(rules).toString('hex')}`, ACCOUNT])
  await sees(page, 'SignMessageScreen')
  await atRest(page)
  // The wheel scrolls what lies under the pointer, so it has to be over the text first.
  await page.mouse.move(180, 300)
  for (let turns = 0; turns < 12; turns++) await page.mouse.wheel(0, 1500)
  // The wheel has already gone to the end, so one step has to be enough to reach the PIN.
  expect(await readOn(page, 'SIGN', () => asksForPin(page))).toBe(1)
  await typePin(page)
  expect((await answer()).result).toMatch(/^0x/)
})

test('hasty taps lead on by one view, not past the next one', async () => {
  const answer = await ask('personal_sign', [`0x${Buffer.from(rules).toString('hex')}`, ACCOUNT])
  await sees(page, 'SignMessageScreen')
  await atRest(page)
  const numbersOnView = async () =>
    (await marksOnView('request-scroll', 'SIGN')).map(mark => Number(mark.slice(1, -1)))
  const before = await numbersOnView()
  // The place is measured once and the taps go to the coordinates. A click on the element would
  // wait for it to be still, and the taps would no longer be hasty.
  const button = await page.getByRole('button', { name: 'SIGN', exact: true }).last().boundingBox()
  if (!button) throw new Error('there is no button')
  for (let taps = 0; taps < 4; taps++) {
    await page.mouse.click(button.x + 40, button.y + 20)
    await page.waitForTimeout(100)
  }
  await atRest(page)
  const after = await numbersOnView()
  // The view has moved on, but without a gap: if "#20;" was the last mark in view, the new view
  // may begin with "#21;" at the latest.
  expect(Math.max(...after)).toBeGreaterThan(Math.max(...before))
  expect(Math.min(...after)).toBeLessThanOrEqual(Math.max(...before) + 1)
  await pressText(page, 'REJECT')
  expect((await answer()).error.code).toBe(4001)
})

test('a dApp that asks for more than there is can’t be signed for', async () => {
  const plenty = 10n ** 30n
  const data = TOKENS.encodeFunctionData('transfer', [recipient(1), plenty])
  // The first clause asks for too much of the coin itself. The second has a value of 0, and its
  // excessive amount stands only in the encoded call to the token.
  for (const clause of [
    { to: recipient(1), value: String(plenty) },
    { to: DEVNET_CONTRACTS.main.lantern, value: '0', data },
  ]) {
    const answer = await ask('morvek_sendTransaction', [{ message: [clause] }])
    await sees(page, 'SendTransactionScreen')
    await seesText(page, 'Insufficient balance')
    // Several presses with pauses, since a long request needs more than one to reach the PIN; here
    // none of them may lead there.
    for (let times = 0; times < 3; times++) {
      await pressText(page, 'SIGN AND SEND')
      await page.waitForTimeout(900)
    }
    await atRest(page)
    await shoot(page, 'reading-lacking')
    await expectAbove(page, 'SIGN AND SEND', 'Insufficient balance')
    expect(await asksForPin(page)).toBe(false)
    await pressText(page, 'REJECT')
    expect((await answer()).error.code).toBe(4001)
  }
})

test('the way to the box for an unknown dApp skips nothing either', async () => {
  // Emptied before the new connection is made, so that nobody vouches for the dApp this time.
  origin = ''
  // The same payments were already sent from this account in the first test, 9,000.019 QSK in all,
  // so it needs new funds.
  await control('main/fund', { address: ACCOUNT })
  await control('dapp/disconnect')
  await page.goto(appUrl)
  await typePin(page)
  await connect()
  const answer = await ask('morvek_sendTransaction', [{ message: payments }])
  await sees(page, 'SendTransactionScreen')
  const box = page.getByTestId('UnknownAppMessage_checkbox')
  const isBoxOnView = () =>
    isAbove(page, 'SIGN AND SEND', 'Please confirm that you would like to process this request.')
  // This first walk stops at the checkbox, and all recipients have to be seen by then. Once the
  // box is ticked, the second walk goes on to the PIN.
  const seen = await read('SIGN AND SEND', isBoxOnView)
  expect(recipients.filter(address => !seen.has(address))).toEqual([])
  await shoot(page, 'reading-unknown')
  await box.click()
  await read('SIGN AND SEND')
  await typePin(page)
  expect((await answer()).result.txid).toMatch(/^0x/)
})
