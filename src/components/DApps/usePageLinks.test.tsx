/*
 * Runs the hook inside a bare component with a real `Asker`, while opening links, pairing and the
 * alert are replaced by spies. Each test hands links to `follow` and checks its answer, which
 * tells whether the hook took the link, and which spy was called.
 */
import { act, create } from 'react-test-renderer'
import { beforeEach, expect, it, vi } from 'vitest'
import { Asker } from '@/dapps/Asker'
import { usePageLinks } from './usePageLinks'

/**
 * Hoisted, because `vi.mock` factories run before the ordinary constants of the module exist. The
 * first two return promises, as the hook awaits one and chains `catch` to the other.
 */
const [openLink, pair, ask] = vi.hoisted(() => [vi.fn(async () => {}), vi.fn(async () => {}), vi.fn()])
vi.mock('@react-navigation/native', async () => ({
  ...(await import('@react-navigation/core')),
  // An unfocused screen would swallow most of the links below.
  useIsFocused: () => true,
}))
vi.mock('@/platform/links', () => ({ openLink }))
vi.mock('@/dapps/walletConnect/WalletConnect', () => ({ walletConnect: { pair } }))
// Any text key yields a function that returns an empty string.
vi.mock('@/i18n', () => ({ useI18nContext: () => ({ LL: new Proxy({}, { get: () => () => '' }) }) }))
vi.mock('@/i18n/AlertUtils', () => ({ AlertUtils: { Alert: ask } }))
// The renderer announces its retirement at each use.
vi.spyOn(console, 'error').mockImplementation(() => {})

const load = vi.fn()
const page = 'https://shop.example/pay'
const code = `wc:${'ab'.repeat(32)}@2?relay-protocol=irn&symKey=${'cd'.repeat(32)}`

let follow: ReturnType<typeof usePageLinks>
function Browser({ asker }: { asker: Asker }) {
  follow = usePageLinks(asker, load)
  return null
}
beforeEach(async () => {
  vi.clearAllMocks()
  // A new `Asker` for each test, so that links counted in one don't use up the allowance of the
  // next. `act` also lets the effects run before the first link.
  await act(async () => void create(<Browser asker={new Asker()} />))
})

it("keeps a page in its browser, be its link one of the app or of the app's web site", () => {
  const path = `discover/browser/true/${encodeURIComponent(page)}/`
  for (const start of ['nembra://', 'https://www.nembra.example/']) expect(follow(start + path)).toBe(true)
  expect(load.mock.calls).toEqual([[page], [page]])
  expect(openLink).not.toHaveBeenCalled()
})

it('leaves all other pages of the web site to the web view', () => {
  expect(follow('https://www.nembra.example/help')).toBe(false)
  expect(load).not.toHaveBeenCalled()
})

it('follows no more than three links out of the page in a row, and none that leads nowhere', async () => {
  follow('nembra://wallets')
  for (let i = 0; i < 3; i++) {
    await act(async () => void follow(`https://nembra.example/wc?uri=${encodeURIComponent(code)}`))
    follow('nembra://nfts')
  }
  // The unknown path costs nothing. Pairing, tab link and pairing then make three; the second tab
  // link and the whole third round are dropped, which leaves two pairings and one opened link.
  expect(pair).toHaveBeenCalledTimes(2)
  expect(openLink.mock.calls).toEqual([['nembra://nfts']])
})

it('shows whose address another app is to open', () => {
  // The text before the @ looks like a bank's address but is only a login, so the question must
  // show evil.example.
  follow('other-browser://www.bank.example%2Flogin@evil.example/')
  expect(ask.mock.calls[0]?.[1]).toBe('other-browser://evil.example/')
})
