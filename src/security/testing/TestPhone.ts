/*
 * Simulates a phone's keychain and key-value stores in memory and counts the writes to both. Once
 * the count reaches the limit that `run` sets, the phone is dead: keychain calls hang and store
 * writes throw. What had been written by then stays in the maps, and a new phone built from the
 * dead one carries on with it.
 */
import { AuthenticationFailure, type AuthenticationFailureReason } from '@/platform/authenticationFailure'
import type { KeyValueStore } from '@/platform/keyValueStore'
import type { VaultPlatform } from '../createVault'

/** For tests: a phone whose program can be killed right after any single write. */
export class TestPhone {
  readonly keychainItems: Map<string, string>
  readonly stores: Map<string, Map<string, string>>
  /** How the owner answers the system's prompt. */
  answer: 'accept' | AuthenticationFailureReason = 'accept'
  prompts = 0
  writes = 0
  /** Names of writes that the phone refuses. */
  refuses: (name: string) => boolean = () => false
  #killAfter = Number.POSITIVE_INFINITY
  #isDead = false
  /**
   * Must stand above `#death`, whose executor runs at once and assigns this field.
   */
  #reportDeath = () => {}
  readonly #death = new Promise<void>(resolve => {
    this.#reportDeath = resolve
  })

  /**
   * Death is final for an instance, so a restart needs a new phone. The maps are copied, and its
   * writes leave the earlier phone as it was.
   */
  constructor(before?: TestPhone) {
    this.keychainItems = new Map(before?.keychainItems)
    this.stores = new Map([...(before?.stores ?? [])].map(([id, entries]) => [id, new Map(entries)]))
  }

  /** Runs the program until it ends or is killed after that many writes from now. */
  async run(
    program: () => Promise<unknown>,
    killAfter = Number.POSITIVE_INFINITY,
  ): Promise<'ended' | 'killed'> {
    // After 5 writes, a `killAfter` of 3 gives 8: the eighth write still takes effect, then the
    // phone is dead.
    this.#killAfter = this.writes + killAfter
    const ending = program().then(() => 'ended' as const)
    ending.catch(() => {})
    return Promise.race([this.#death.then(() => 'killed' as const), ending])
  }

  get platform(): VaultPlatform {
    return {
      keychain: {
        get: async (name, options) => {
          await this.#live()
          const value = this.keychainItems.get(name)
          if (value !== undefined && options?.isProtected) {
            // Only a protected item that exists brings up the prompt; a missing one reads as null
            // without it.
            this.prompts += 1
            if (this.answer !== 'accept') throw new AuthenticationFailure(this.answer, 'test')
          }
          return value ?? null
        },
        has: async name => {
          await this.#live()
          return this.keychainItems.has(name)
        },
        set: async (name, value) => {
          await this.#live()
          if (this.refuses(name)) return false
          // Some phones delete the old item before they add the new one.
          if (this.keychainItems.has(name)) await this.#asyncWrite(() => this.keychainItems.delete(name))
          // Replacing an item therefore counts as two writes, and a kill after the first leaves
          // neither the old value nor the new one.
          await this.#asyncWrite(() => this.keychainItems.set(name, value))
          return true
        },
        delete: async name => {
          await this.#live()
          if (this.refuses(name)) throw new Error('Refused')
          if (this.keychainItems.has(name)) await this.#asyncWrite(() => this.keychainItems.delete(name))
        },
      },
      secureStore: { delete: async () => {} },
      openStore: this.#openStore,
      hideSplash: async () => {},
    }
  }

  /**
   * An arrow function keeps `this` when `platform` hands it out as a plain value. Opening an id
   * twice gives two views of the same entries.
   */
  #openStore = (id = 'default'): KeyValueStore => {
    const entries = this.stores.get(id) ?? new Map<string, string>()
    this.stores.set(id, entries)
    const write = (change: () => void) => {
      if (this.#isDead) throw new Error('The program is dead')
      if (this.refuses(id)) throw new Error('Refused')
      change()
      this.#countWrite()
      // These calls are synchronous and can't hang, so a throw stops the program, after the change
      // was made.
      if (this.#isDead) throw new Error('The program is dead')
    }
    return {
      id,
      getString: key => entries.get(key),
      contains: key => entries.has(key),
      getAllKeys: () => [...entries.keys()],
      set: (key, value) => write(() => entries.set(key, value)),
      delete: key => {
        // Deleting an absent key is no write and so no moment to be killed at.
        if (entries.has(key)) write(() => entries.delete(key))
      },
      clearAll: () => write(() => entries.clear()),
    }
  }

  #countWrite() {
    this.writes += 1
    if (this.writes < this.#killAfter) return
    this.#isDead = true
    this.#reportDeath()
  }

  async #asyncWrite(change: () => void) {
    change()
    this.#countWrite()
    await this.#live()
  }

  /** What a dead program waits for never comes. */
  #live(): Promise<void> {
    // A rejection would let the program's error handling run on after its death; a promise that
    // stays pending doesn't.
    return this.#isDead ? new Promise(() => {}) : Promise.resolve()
  }
}
