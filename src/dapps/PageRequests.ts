/*
 * Carries what a web page asks to the request line and brings the outcome back to the page. A
 * message counts only if its frame has the origin of the page last shown, so `showPage` must run
 * before `hear`. Each accepted request is kept under its own key until `deliver` answers it, or
 * until a page of another origin is shown, after which a late outcome finds no entry and is
 * dropped.
 */
import type { PageMessage, PageState } from '@/platform/WebPage.types'
import { AnalyticsEvent, ERROR_EVENTS, RequestMethods } from '@/types'
import { debug, warn } from '@/utils/logger'
import { Asker } from './Asker'
import type { DAppRequest, RequestOutcome, RequestRefusal } from './DAppRequest'
import { DAppUtils } from './DAppUtils'
import { isPageMethod, type PageMethod, parsePageRequest, readPageMessage } from './pageRequest'
import type { RequestLine, RequestSource } from './RequestLine'

interface PageReply {
  id: string
  method: PageMethod
  data?: unknown
  error?: string
}

interface Wiring {
  line: RequestLine
  /** Reaches the page only if it is still one of this origin. */
  post: (reply: PageReply, origin: string) => void
  track: (event: AnalyticsEvent, properties: Record<string, string>) => void
}

/**
 * `satisfies` makes a page method without an entry a compile error. The first three keys are
 * spelled like the refusals, so that `describe` can look them up directly.
 */
const METHODS = {
  [RequestMethods.REQUEST_TRANSACTION]: {
    invalid: 'Invalid transaction',
    rejected: 'User rejected the request',
    failed: 'There was an error processing the transaction',
    requested: AnalyticsEvent.DISCOVERY_TRANSACTION_REQUESTED,
    success: AnalyticsEvent.DISCOVERY_TRANSACTION_SUCCESS,
    error: AnalyticsEvent.DISCOVERY_TRANSACTION_ERROR,
  },
  [RequestMethods.SIGN_CERTIFICATE]: {
    invalid: 'Invalid certificate message',
    rejected: 'User rejected request',
    failed: 'Internal error',
    requested: AnalyticsEvent.DISCOVERY_CERTIFICATE_REQUESTED,
    success: AnalyticsEvent.DISCOVERY_CERTIFICATE_SUCCESS,
    error: AnalyticsEvent.DISCOVERY_CERTIFICATE_ERROR,
  },
  [RequestMethods.SIGN_TYPED_DATA]: {
    invalid: 'Invalid signed data message',
    rejected: 'User rejected request',
    failed: 'Internal error',
    requested: AnalyticsEvent.DISCOVERY_SIGNED_DATA_REQUESTED,
    success: AnalyticsEvent.DISCOVERY_SIGNED_DATA_SUCCESS,
    error: AnalyticsEvent.DISCOVERY_SIGNED_DATA_ERROR,
  },
} satisfies Record<PageMethod, unknown>

function describe(method: PageMethod, refusal: RequestRefusal): string {
  if (refusal === 'invalidAccount') return 'Invalid account'
  if (refusal === 'invalidNetwork') return 'Invalid network'
  return METHODS[method][refusal]
}

function readUrl(url: string): URL | undefined {
  try {
    return new URL(url)
  } catch {
    return undefined
  }
}

/** What the page in one web view asks, and the way back to it. */
export class PageRequests implements RequestSource {
  private page: PageState | undefined
  /**
   * The origin is noted at the time of asking, so an answer is addressed to whoever asked, not to
   * the page shown by then.
   */
  private readonly asked = new Map<string, { id: string; method: PageMethod; origin: string }>()
  private count = 0
  /** The same for all pages that this view shows: one that leads elsewhere begins nothing anew. */
  readonly asker = new Asker()

  constructor(private readonly wiring: Wiring) {}

  /** Whatever another site asked is forgotten. */
  showPage = (page: PageState): void => {
    this.page = page
    // Stored origins come from http or https pages alone. An unreadable address gives undefined
    // and about:blank gives the text "null", so either clears the whole map.
    const origin = readUrl(page.url)?.origin
    for (const [key, asked] of this.asked) if (asked.origin !== origin) this.asked.delete(key)
    // Must follow the deletions, since a key missing from the map is what marks a request for
    // withdrawal. Requests from other sources stay in the line.
    this.wiring.line.withdraw(({ key }, source) => source === this && !this.asked.has(key))
  }

  hear = ({ data, url }: PageMessage): void => {
    const page = this.page && readUrl(this.page.url)
    // Frames inside the page are heard too: an advertisement must not ask in the name of the page.
    if (!this.page || !page || !/^https?:$/.test(page.protocol) || readUrl(url)?.origin !== page.origin)
      return
    const envelope = readPageMessage(data)
    if (!envelope) return
    const { id, method } = envelope
    if (!isPageMethod(method)) {
      warn(ERROR_EVENTS.DAPP, 'Unknown method', method)
      return
    }
    // Comes before parsing, so requests that turn out invalid are counted as well.
    this.wiring.track(METHODS[method].requested, { dapp: DAppUtils.withoutQuery(this.page.url) })

    // The page chooses `id` and may repeat it. The counter keeps even two requests of one
    // millisecond apart: id "7" sent twice first ends in ":1:7", then in ":2:7".
    const key = `page:${Date.now()}:${++this.count}:${id}`
    const request = parsePageRequest(envelope, key, this.page)
    if (!request) {
      debug(ERROR_EVENTS.DAPP, METHODS[method].invalid)
      this.reply({ id, method, error: METHODS[method].invalid }, page.origin)
      return
    }
    // Has to precede `add`: the line can answer at once, and `deliver` ignores keys that it
    // doesn't find here.
    this.asked.set(key, { id, method, origin: page.origin })
    this.wiring.line.add(request, this, this.asker)
  }

  deliver = ({ key }: DAppRequest, outcome: RequestOutcome): void => {
    const asked = this.asked.get(key)
    if (!asked) return
    // Removed before replying, so a second outcome for the same key posts nothing.
    this.asked.delete(key)
    const { id, method, origin } = asked
    const answer = 'error' in outcome ? { error: describe(method, outcome.error) } : { data: outcome.result }
    this.reply({ id, method, ...answer }, origin)
  }

  private reply(reply: PageReply, origin: string): void {
    debug(ERROR_EVENTS.DAPP, 'responding to dapp request', reply.id)
    this.wiring.post(reply, origin)
    // Goes by the error text being non-empty, as all the texts above are.
    const event = METHODS[reply.method][reply.error ? 'error' : 'success']
    this.wiring.track(event, { dapp: new URL(origin).hostname })
  }
}
