import { setTimeout as wait } from 'node:timers/promises'
import { type Reply, reply } from './router'

export interface Fault {
  /** Text that the address contains, from its path on: "/node/main", "/transactions", "days=180". */
  match: string
  method?: string | undefined
  /** How many requests it meets; without a number, all until it is removed. */
  times?: number | undefined
  delayMs?: number | undefined
  /** Takes the request and never answers. */
  silent?: boolean | undefined
  /** Closes the connection without an answer. */
  drop?: boolean | undefined
  status?: number | undefined
  body?: unknown
}

/** Told to misbehave, the network does so here, before any service sees the request. */
export class Faults {
  private readonly faults = new Map<number, Fault>()
  private nextId = 1

  add(fault: Fault): number {
    const id = this.nextId++
    this.faults.set(id, { ...fault })
    return id
  }

  remove(id: number): void {
    this.faults.delete(id)
  }

  clear(): void {
    this.faults.clear()
  }

  /** An answer to give in place of the service's, "drop", "silent", or nothing. */
  async meet(method: string, address: string): Promise<Reply | 'drop' | 'silent' | undefined> {
    const entry = [...this.faults].find(
      ([, fault]) =>
        address.includes(fault.match) && (!fault.method || fault.method.toUpperCase() === method),
    )
    if (!entry) return undefined
    const [id, fault] = entry
    if (fault.times !== undefined) {
      fault.times -= 1
      if (fault.times <= 0) this.faults.delete(id)
    }
    if (fault.delayMs) await wait(fault.delayMs)
    if (fault.silent) return 'silent'
    if (fault.drop) return 'drop'
    if (fault.status === undefined && fault.body === undefined) return undefined
    return reply(fault.status ?? 200, fault.body ?? 'told to fail')
  }
}

export const isControl = (address: string) => address.startsWith('/control')
