import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import type { Kit } from './createKit'
import type { ErrorRecord } from './errorRecords'

/** What a dApp is told: about a request of its session, or about its proposal of one. */
export type Reply = { id: number } & (
  | { topic: string; result: unknown }
  | { topic: string; error: ErrorRecord }
  | { reason: ErrorRecord }
)

const ENTRY = 'nembra:unsent'

/**
 * Replies on their way. Each is stored until it has arrived: the user is never asked again only because
 * the connection or the application broke off.
 */
export class Outbox {
  private readonly underway = new Set<string>()

  private constructor(
    private readonly kit: Kit,
    private readonly replies: Map<string, Reply>,
  ) {}

  static async open(kit: Kit): Promise<Outbox> {
    const stored = await kit.storage.getItem<Record<string, Reply>>(ENTRY)
    return new Outbox(kit, new Map(Object.entries(stored ?? {})))
  }

  has = (key: string): boolean => this.replies.has(key)

  /** Fails when the dApp can't be reached now; it goes on being tried. */
  async send(key: string, reply: Reply): Promise<void> {
    this.replies.set(key, reply)
    await this.store()
    await this.deliver(key, reply)
  }

  /** Tries again what is still `isWanted`, and forgets the rest. */
  retry(isWanted: (key: string) => boolean): void {
    for (const [key, reply] of this.replies) {
      if (this.underway.has(key)) continue
      if (isWanted(key)) this.deliver(key, reply).catch(() => {})
      else void this.forget(key)
    }
  }

  private async deliver(key: string, reply: Reply): Promise<void> {
    const { client, reach } = this.kit
    this.underway.add(key)
    try {
      await reach()
      if ('reason' in reply) await client.rejectSession(reply)
      else {
        const { topic, id, ...outcome } = reply
        await client.respondSessionRequest({ topic, response: { id, jsonrpc: '2.0', ...outcome } })
      }
      await this.forget(key)
    } finally {
      this.underway.delete(key)
    }
  }

  private forget(key: string): Promise<void> {
    this.replies.delete(key)
    return this.store()
  }

  /** A full disk must not keep the dApp from its answer. */
  private async store(): Promise<void> {
    try {
      await this.kit.storage.setItem(ENTRY, Object.fromEntries(this.replies))
    } catch (cause) {
      error(ERROR_EVENTS.WALLET_CONNECT, 'An answer could not be stored', cause)
    }
  }
}
