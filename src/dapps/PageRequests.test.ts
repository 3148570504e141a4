/*
 * Runs page requests through a real request line, with only the way back to the page and the
 * analytics replaced by mocks. Each test starts on a shop's page, lets messages arrive and then
 * looks at what is on view and what was posted.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { RequestMethods } from '@/types'
import { PageRequests } from './PageRequests'
import { RequestLine } from './RequestLine'

const SHOP = 'https://shop.example'
const at = (url: string) => ({ url, title: 'Bank', canGoBack: false, canGoForward: false })
/**
 * Claims to come from the bank, as does the page title in `at`, while the messages arrive from
 * other addresses. The expected results show that the claim counts for nothing.
 */
const certificate = (id: string, content: unknown = 'Yes') =>
  JSON.stringify({
    id,
    origin: 'https://bank.example',
    method: RequestMethods.SIGN_CERTIFICATE,
    message: { purpose: 'agreement', payload: { type: 'text', content } },
  })

let line: RequestLine
let requests: PageRequests
const post = vi.fn()
const track = vi.fn()
/**
 * Empty once nothing is on view.
 */
const key = () => line.getOnView()?.request.key ?? ''

beforeEach(() => {
  vi.clearAllMocks()
  line = new RequestLine()
  requests = new PageRequests({ line, post, track })
  requests.showPage(at(`${SHOP}/pay?token=secret#x`))
})

it('asks in the name of the site that the web view shows, and answers that site alone', async () => {
  requests.hear({ data: certificate('1'), url: SHOP })
  expect(line.getOnView()?.request).toMatchObject({ appUrl: `${SHOP}/pay?token=secret#x` })
  await line.refuse(key())
  const reply = { id: '1', method: RequestMethods.SIGN_CERTIFICATE, error: 'User rejected request' }
  expect(post.mock.calls).toEqual([[reply, SHOP]])
  // The request is tracked with its path but without the query, which holds a token here; the
  // answer is tracked with the host name alone.
  expect(track.mock.calls.map(([, { dapp }]) => dapp)).toEqual([`${SHOP}/pay`, 'shop.example'])
})

it('hears no frame of another site, and nobody while no web page is shown', () => {
  requests.hear({ data: certificate('1'), url: 'https://adverts.example' })
  requests.showPage(at('about:blank'))
  requests.hear({ data: certificate('2'), url: 'about:blank' })
  expect([line.getOnView(), post.mock.calls]).toEqual([undefined, []])
})

it('forgets what a site asked once another one is shown', async () => {
  requests.hear({ data: certificate('1'), url: SHOP })
  // Another path of the same origin keeps the request; only the change of origin below withdraws
  // it, and without an answer.
  requests.showPage(at(`${SHOP}/thanks`))
  expect(line.getOnView()).toBeDefined()
  requests.showPage(at('https://bank.example/'))
  expect(line.getOnView()).toBeUndefined()
  expect(post).not.toHaveBeenCalled()
})

it('answers what it can not read, unless nobody could be answered', () => {
  requests.hear({ data: certificate('1', { not: 'text' }), url: SHOP })
  expect(post.mock.calls[0][0]).toMatchObject({ id: '1', error: 'Invalid certificate message' })
  // Neither gets a reply, so the count stays at the one from the unreadable certificate.
  for (const data of ['null', '{"id":"2","method":"eth_sign"}']) requests.hear({ data, url: SHOP })
  expect(post).toHaveBeenCalledOnce()
})

it('lets no page ask without end', async () => {
  for (let i = 0; i < 50; i++) requests.hear({ data: certificate(String(i)), url: SHOP })
  // Of 50 requests, 40 are answered at once and 10 are left waiting.
  expect(post).toHaveBeenCalledTimes(40)
  for (let i = 0; i < 10; i++) await line.refuse(key())
  expect(line.getOnView()).toBeUndefined()
})
