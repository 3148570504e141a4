/*
 * Checks that requests queue up, get at most one answer each, and are no longer shown once their
 * asker has been refused too often. The first group drives a RequestLine with mocked sources:
 * getOnView tells what the user would see, the deliver mock what the dApp was told. The second
 * group adds an Asker under a fake clock, because silence ends with time.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { RequestMethods } from '@/types'
import { Asker } from './Asker'
import type { CertificateRequest } from './DAppRequest'
import { RequestLine } from './RequestLine'

const ask = (key: string): CertificateRequest => ({
  key,
  type: 'in-app',
  appName: 'Shop',
  appUrl: 'https://shop.example/',
  method: RequestMethods.SIGN_CERTIFICATE,
  message: { purpose: 'agreement', payload: { type: 'text', content: 'Yes' } },
  options: {},
})
const source = (deliver = vi.fn()) => ({ deliver })

describe('RequestLine', () => {
  it('shows one request after the other and hands over the first answer only', async () => {
    const line = new RequestLine()
    const page = source()
    line.add(ask('a'), page)
    line.add(ask('b'), page)
    // The line already holds this key, so the repeat is dropped. If it were queued, it would come
    // on view after 'b' and the last check would fail.
    line.add(ask('a'), page)
    expect(line.getOnView()?.request.key).toBe('a')

    // Not awaited on purpose: refuse takes the entry out before it first waits, so fail finds
    // nothing left to answer.
    const refused = line.refuse('a')
    await line.fail('a')
    await refused
    expect(page.deliver.mock.calls).toEqual([[ask('a'), { error: 'rejected' }]])
    expect(line.getOnView()?.request.key).toBe('b')
    await line.refuse('b')
    expect(line.getOnView()).toBeUndefined()
  })

  it('has closed a request whose answer then fails', async () => {
    const line = new RequestLine()
    line.add(ask('a'), source(vi.fn().mockRejectedValue(new Error('gone'))))
    await expect(line.refuse('a')).rejects.toThrow('gone')
    expect(line.getOnView()).toBeUndefined()
  })

  it('answers what is being sent with its outcome alone', async () => {
    const line = new RequestLine()
    const page = source()
    line.add(ask('a'), page)
    expect(line.startSending('a')).toBe(true)
    expect(line.startSending('a')).toBe(false)
    // Neither refuse nor remove touches an entry whose isSending is set, so the page hears nothing
    // until fail reports the outcome.
    await line.refuse('a')
    line.remove(page)
    expect(page.deliver).not.toHaveBeenCalled()
    await line.fail('a')
    expect(page.deliver).toHaveBeenCalledOnce()

    line.add(ask('b'), page)
    line.remove(page)
    expect(line.startSending('b')).toBe(false)
  })

  it('lets hidden pages wait, without closing what is on view', () => {
    const line = new RequestLine()
    const [hidden, other] = [source(), source()]
    line.setHidden(hidden, true)
    line.add(ask('a'), hidden)
    expect(line.getOnView()).toBeUndefined()
    line.add(ask('b'), other)
    // Hiding counts only when the next entry is picked. 'b' is on view already and stays there
    // until it leaves the line.
    line.setHidden(other, true)
    expect(line.getOnView()?.request.key).toBe('b')
    line.remove(other)
    line.setHidden(hidden, false)
    expect(line.getOnView()?.request.key).toBe('a')
  })
})

describe('a dApp that asks on after each refusal', () => {
  beforeEach(() => void vi.useFakeTimers())
  afterEach(() => void vi.useRealTimers())

  function captivity() {
    const line = new RequestLine()
    const [page, asker] = [source(), new Asker()]
    let count = 0
    // Each call takes a new key, so none is dropped as a repeat, while page and asker stay the
    // same.
    const add = (by = asker) => line.add(ask(String(++count)), page, by)
    const decide = async (isRefused = true) => {
      const request = line.getOnView()?.request ?? expect.fail('nothing on view')
      // A plain refusal is noted against the asker only if a step was set. Without this line no
      // silence would follow.
      line.setStep(request.key, 'sign')
      await (isRefused ? line.refuse(request.key) : line.succeed(ask(request.key), {} as never))
    }
    return { line, page, asker, add, decide }
  }

  it('is silent for a minute after the third, also with what waits already', async () => {
    const { line, page, asker, add, decide } = captivity()
    // Ten may wait, so the 11th and 12th are refused at once: 2 answers. Three decisions add 3,
    // and the last of them silences the asker, which clears the other 7 from the line: 12 in all.
    for (let i = 0; i < 12; i++) add()
    expect(page.deliver).toHaveBeenCalledTimes(2)
    for (let i = 0; i < 3; i++) await decide()
    expect(line.getOnView()).toBeUndefined()
    expect(page.deliver.mock.calls.map(([, outcome]) => outcome)).toEqual(
      Array(12).fill({ error: 'rejected' }),
    )
    add()
    expect(line.getOnView()).toBeUndefined()
    // Silence belongs to the asker, not to the page: the same source is heard again under a new
    // one.
    add(new Asker())
    await decide()

    vi.advanceTimersByTime(60_000)
    add()
    for (let i = 0; i < 2; i++) add()
    // The old refusals must be forgotten by now. If the first of these silenced the asker again,
    // the other two would be cleared and decide would find nothing on view.
    for (let i = 0; i < 3; i++) await decide()
    asker.welcome()
    add()
    expect(line.getOnView()).toBeDefined()
  })

  it('is silent as well after requests that the wallet refused in plain sight', async () => {
    const { line, add } = captivity()
    for (let i = 0; i < 3; i++) {
      add()
      // No step is set here, but an error other than 'rejected' counts without one.
      await line.refuse(line.getOnView()?.request.key ?? '', 'invalidNetwork')
    }
    add()
    expect(line.getOnView()).toBeUndefined()
  })

  it('may lead the user away three times in a row', () => {
    const asker = new Asker()
    const leave = () => [1, 2, 3, 4].map(() => asker.mayLeadAway())
    expect(leave()).toEqual([true, true, true, false])
    expect(asker.isSilenced).toBe(false)
    asker.welcome()
    expect(asker.mayLeadAway()).toBe(true)
  })

  it('is heard on if the user takes time or agrees in between, or never saw the request', async () => {
    const { line, add, decide } = captivity()
    for (const isRefused of [true, true, false, true, true]) {
      add()
      await decide(isRefused)
    }
    // Two refusals have followed the agreement, so the next is the third in a row. The pause
    // before it keeps it from silencing the asker.
    vi.advanceTimersByTime(11_000)
    add()
    await decide()
    for (let i = 0; i < 3; i++) {
      add()
      // Refused without a step, as if the user never saw it, so these three aren't counted.
      await line.refuse(line.getOnView()?.request.key ?? '')
    }
    add()
    expect(line.getOnView()).toBeDefined()
  })
})
