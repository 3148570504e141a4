import { WALLET_CONNECT_STORE } from '@/constants/stores'
import { createEmitter } from '@/platform/emitter'
import { openStore } from '@/platform/keyValueStore'
import { secureStore } from '@/platform/secureStore'
import { isCacheEmpty, openCache } from '@/store/caches/openCache'
import { cleanContexts, deleteContext } from '@/store/slices/walletConnectSessionsSlice'
import { ERROR_EVENTS } from '@/types'
import { debug, error, warn } from '@/utils/logger'
import { Asker } from '../Asker'
import { type RequestLine, requestLine } from '../RequestLine'
import type { Kit, Sessions } from './createKit'
import { REASONS } from './errorRecords'
import { KitRequests } from './KitRequests'
import { KitStorage } from './KitStorage'
import type { OpenWallet } from './OpenWallet'
import { Outbox } from './Outbox'
import { WalletConnectUtils } from './WalletConnectUtils'

const TAG = ERROR_EVENTS.WALLET_CONNECT

interface Connection {
  storage: KitStorage
  ready: Promise<Kit>
  /** Once it is ready. */
  requests?: KitRequests
  kit?: Kit
}

/**
 * The connection to dApps outside of the wallet. It outlives the wallet's being open: what comes while it is
 * locked waits.
 */
export class WalletConnect {
  private connection: Connection | undefined
  private wallet: OpenWallet | undefined
  private sessions: Sessions = {}
  private readonly changes = createEmitter<void>()
  /** Topics of sessions that the user is ending. */
  private readonly leaving = new Set<string>()
  private readonly linkedTopics = new Set<string>()
  private readonly askers = new Map<string, Asker>()

  constructor(private readonly line: RequestLine) {}

  subscribe = this.changes.subscribe

  /** The same object until a session comes or goes. */
  getSessions = (): Sessions => this.sessions

  /** The wallet is open until the returned function is called. */
  enter(wallet: OpenWallet): () => void {
    this.wallet = wallet
    if (this.connection?.kit) this.greet()
    // Who never connected a dApp needs no kit.
    else if (!isCacheEmpty(WALLET_CONNECT_STORE))
      this.start().catch(cause => warn(TAG, 'No WalletConnect', cause))
    return () => {
      if (this.wallet === wallet) this.wallet = undefined
    }
  }

  /**
   * Takes a code that `validateUri` accepts. The dApp's proposal follows later. It counts as a request of
   * `asker`, if a page gave the code.
   */
  async pair(uri: string, isDeepLink = false, asker = new Asker()): Promise<void> {
    const topic = WalletConnectUtils.getTopicFromPairUri(uri)
    // The rest of the code is a secret.
    debug(TAG, 'WalletConnectProvider:onPair', topic)
    if (isDeepLink) this.linkedTopics.add(topic)
    this.askers.set(topic, asker)
    try {
      const kit = await this.start()
      if (Object.values(this.sessions).some(({ pairingTopic }) => pairingTopic === topic)) return
      if (kit.isPaired(topic)) return
      // At once: a relay out of reach would leave the user without a word.
      this.wallet?.tell('connecting')
      await kit.pair(uri, topic)
    } catch (cause) {
      error(TAG, 'WalletConnectProvider:onPair - err', cause)
      this.wallet?.tell('pairingFailed')
    }
  }

  async disconnect(topic: string): Promise<void> {
    const { wallet } = this
    this.leaving.add(topic)
    this.update()
    try {
      const { client, reach } = await this.start()
      await reach()
      await client.disconnectSession({ topic, reason: REASONS.USER_DISCONNECTED })
    } catch (cause) {
      warn(TAG, 'WalletConnectProvider:disconnect', cause)
    }
    this.leaving.delete(topic)
    this.update()
    if (this.sessions[topic]) {
      wallet?.tell('unreachable')
      return
    }
    wallet?.dispatch(deleteContext({ topic }))
    wallet?.tell('disconnected')
  }

  /** Ends every session and forgets all keys, for a wallet that is being erased. */
  async reset(): Promise<void> {
    const { connection } = this
    this.connection = undefined
    connection?.storage.close()
    if (connection?.requests) this.line.remove(connection.requests)
    this.leaving.clear()
    this.linkedTopics.clear()
    this.askers.clear()
    this.publish({})
    // First what lies on the phone: the dApps may be out of reach.
    openStore(WALLET_CONNECT_STORE).clearAll()
    await secureStore.delete(WALLET_CONNECT_STORE)
    const kit = await connection?.ready.catch(() => undefined)
    await kit?.close()
  }

  private start(): Promise<Kit> {
    if (this.connection) return this.connection.ready
    const storage = new KitStorage(openCache(WALLET_CONNECT_STORE))
    const connection: Connection = { storage, ready: this.connect(storage) }
    this.connection = connection
    connection.ready.catch(() => {
      if (this.connection === connection) this.connection = undefined
    })
    return connection.ready
  }

  private async connect(storage: KitStorage): Promise<Kit> {
    const { createKit } = await import('./createKit')
    const kit = await createKit(storage)
    const outbox = await Outbox.open(kit)
    const { connection } = this
    // Erased meanwhile.
    if (connection?.storage !== storage) return kit
    const requests = new KitRequests({
      kit,
      outbox,
      line: this.line,
      getWallet: () => this.wallet,
      isDeepLink: topic => this.linkedTopics.has(topic),
      askerOf: this.askerOf,
      onSessionsChange: this.update,
    })
    connection.kit = kit
    connection.requests = requests
    kit.client.on('session_proposal', proposal => {
      requests.propose(proposal)
      this.update()
    })
    kit.client.on('session_request', this.update)
    kit.client.on('session_request_expire', this.update)
    kit.client.on('proposal_expire', this.update)
    kit.client.on('session_delete', ({ topic }) => {
      this.update()
      this.wallet?.dispatch(deleteContext({ topic }))
      this.wallet?.tell('disconnectedByApp')
    })
    const retry = () => outbox.retry(requests.isWaiting)
    kit.onPulse(retry)
    retry()
    this.greet()
    return kit
  }

  private askerOf = (topic: string): Asker => {
    const asker = this.askers.get(topic) ?? new Asker()
    this.askers.set(topic, asker)
    return asker
  }

  private greet(): void {
    this.update()
    this.wallet?.dispatch(cleanContexts({ activeTopics: Object.keys(this.sessions) }))
  }

  /** Brings the sessions and the line in step with what the kit knows. */
  private update = (): void => {
    if (!this.connection?.kit) return
    const { kit, requests } = this.connection
    const all = Object.entries(kit.client.getActiveSessions())
    this.publish(Object.fromEntries(all.filter(([topic]) => !this.leaving.has(topic))))
    requests?.update(this.sessions)
  }

  private publish(sessions: Sessions): void {
    if (Object.keys(sessions).join() === Object.keys(this.sessions).join()) return
    this.sessions = sessions
    this.changes.emit()
  }
}

export const walletConnect = new WalletConnect(requestLine)
