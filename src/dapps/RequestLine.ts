import { createEmitter } from '@/platform/emitter'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import type { Asker } from './Asker'
import type { DAppRequest, RequestOutcome, RequestRefusal, RequestResults } from './DAppRequest'

/** Whoever asks: one web view, or the WalletConnect kit. */
export interface RequestSource {
  /** Called once for each request. Fails when the dApp couldn't be reached. */
  deliver: (request: DAppRequest, outcome: RequestOutcome) => void | Promise<void>
}

/** What the user decides at the moment, in this order. Most requests need only the last. */
export type RequestStep = 'changeAccount' | 'changeNetwork' | 'connect' | 'sign' | 'hardware'

export interface RequestOnView {
  readonly request: DAppRequest
  /** None yet: the wallet is finding out what the request needs. */
  readonly step?: RequestStep
  /** Its transaction is going out: only the outcome can answer it now. */
  readonly isSending: boolean
}

interface Entry {
  source: RequestSource
  asker?: Asker
  view: RequestOnView
}

async function refuseUnseen({ source, view }: Entry): Promise<void> {
  try {
    await source.deliver(view.request, { error: 'rejected' })
  } catch (cause) {
    warn(ERROR_EVENTS.DAPP, 'The dApp could not be reached', cause)
  }
}

/** Of one asker. */
const MOST_WAITING = 10

/**
 * Every request of every dApp, shown one at a time, in the order in which they came. It knows nothing of
 * screens and outlives them: locking the wallet or losing the connection answers nothing.
 */
export class RequestLine {
  private entries: Entry[] = []
  private shown: Entry | undefined
  private readonly hidden = new Set<RequestSource>()
  private readonly changes = createEmitter<void>()

  subscribe = this.changes.subscribe

  /** The same object until something about it changes. */
  getOnView = (): RequestOnView | undefined => this.shown?.view

  /** A request that is in the line already isn't taken twice. One too many is refused without being shown: false. */
  add(request: DAppRequest, source: RequestSource, asker?: Asker): boolean {
    if (this.find(request.key)) return true
    const entry = { source, asker, view: { request, isSending: false } }
    const waiting = asker ? this.entries.filter(other => other.asker === asker).length : 0
    if (asker?.isSilenced || waiting >= MOST_WAITING) {
      void refuseUnseen(entry)
      return false
    }
    this.entries.push(entry)
    this.update()
    return true
  }

  has = (key: string): boolean => this.find(key) !== undefined

  /** Moves the request on view to what the user decides next. */
  setStep(key: string, step: RequestStep | undefined): void {
    if (this.shown?.view.request.key !== key || this.shown.view.isSending) return
    this.shown.view = { ...this.shown.view, step }
    this.update()
  }

  /**
   * To be called right before a transaction goes out. False when the request was answered or has gone: then
   * nothing may be sent.
   */
  startSending(key: string): boolean {
    const entry = this.find(key)
    if (!entry || entry.view.isSending) return false
    entry.view = { ...entry.view, isSending: true }
    this.update()
    return true
  }

  /** Gives the dApp what it asked for. Like every answer, it counts only if it is the first. */
  async succeed<M extends DAppRequest['method']>(
    request: DAppRequest & { method: M },
    result: RequestResults[M],
  ): Promise<void> {
    await this.answer(request.key, { result })
  }

  /** The user said no, in whatever way. Without effect once the transaction is going out. */
  async refuse(key: string, error: RequestRefusal = 'rejected'): Promise<void> {
    if (!this.find(key)?.view.isSending) await this.answer(key, { error })
  }

  /** Signing or sending went wrong, or the node refused the transaction. */
  async fail(key: string): Promise<void> {
    await this.answer(key, { error: 'failed' })
  }

  /** Nobody waits for the answer any more: the page was left, the request expired. What is being sent stays. */
  withdraw(isGone: (request: DAppRequest, source: RequestSource) => boolean): void {
    this.entries = this.entries.filter(({ view, source }) => view.isSending || !isGone(view.request, source))
    this.update()
  }

  /** What a hidden page asks waits until it is on view again. */
  setHidden(source: RequestSource, isHidden: boolean): void {
    if (isHidden) this.hidden.add(source)
    else this.hidden.delete(source)
    this.update()
  }

  /** A source that is no more. */
  remove(source: RequestSource): void {
    this.withdraw((_, asking) => asking === source)
    this.hidden.delete(source)
  }

  private find = (key: string) => this.entries.find(({ view }) => view.request.key === key)

  private async answer(key: string, outcome: RequestOutcome): Promise<void> {
    const entry = this.find(key)
    if (!entry) return
    // Gone before it is delivered: its screen closes even if that fails, and no second answer can follow.
    this.entries = this.entries.filter(other => other !== entry)
    const error = 'error' in outcome && outcome.error !== 'failed' && outcome.error
    // Without a step the wallet answered by itself. It has told the user what was wrong with the request.
    if (entry.view.step || (error && error !== 'rejected')) entry.asker?.note(Boolean(error))
    const unseen = this.entries.filter(({ asker, view }) => asker?.isSilenced && !view.isSending)
    this.entries = this.entries.filter(other => !unseen.includes(other))
    this.update()
    for (const other of unseen) void refuseUnseen(other)
    await entry.source.deliver(entry.view.request, outcome)
  }

  private update(): void {
    if (!this.shown || !this.entries.includes(this.shown)) {
      this.shown = this.entries.find(({ source }) => !this.hidden.has(source))
    }
    this.changes.emit()
  }
}

export const requestLine = new RequestLine()
