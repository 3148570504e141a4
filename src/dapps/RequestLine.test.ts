import { describe, expect, it, vi } from 'vitest'
import { RequestMethods } from '@/types'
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
    line.add(ask('a'), page)
    expect(line.getOnView()?.request.key).toBe('a')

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
    line.setHidden(other, true)
    expect(line.getOnView()?.request.key).toBe('b')
    line.remove(other)
    line.setHidden(hidden, false)
    expect(line.getOnView()?.request.key).toBe('a')
  })
})
