import type { SignClient } from '@walletconnect/sign-client'
import { DEVNET_GENESIS_ID, type DevnetChain, type DevnetServices } from '@/constants/devnet'

type Client = Awaited<ReturnType<typeof SignClient.init>>
type Namespaces = NonNullable<Parameters<Client['connect']>[0]['optionalNamespaces']>

export interface Connecting {
  name?: string
  /** Who the dApp says it is. */
  url?: string
  icon?: string
  /** Alone; otherwise the first two. */
  chain?: DevnetChain
  /** In place of everything that the wallet offers. */
  optionalNamespaces?: Namespaces
}

export interface Asking {
  method: string
  params: unknown
  /** The chain meant, by name or as the protocol writes it. */
  chain?: string
  /** Of the newest session, unless told otherwise. */
  topic?: string
  /** Seconds until the dApp gives up: at least 300. */
  expiry?: number
}

interface Session {
  topic: string
  url: string
  accounts: string[]
}

interface Answer {
  number: number
  method: string
  result?: unknown
  error?: unknown
}

const METHODS = ['morvek_signCertificate', 'morvek_sendTransaction', 'personal_sign', 'morvek_signTypedData']
const DEFAULT_URL = 'https://exchange.example'

const isChain = (name: string): name is DevnetChain => name in DEVNET_GENESIS_ID

/** As the protocol writes it. */
export const chainIdOf = (chain: string): string =>
  isChain(chain) ? `oskane:${DEVNET_GENESIS_ID[chain].slice(-32)}` : chain

function memory() {
  const entries = new Map<string, unknown>()
  return {
    getKeys: async () => [...entries.keys()],
    getEntries: async <T>() => [...entries] as [string, T][],
    getItem: async <T>(key: string) => entries.get(key) as T | undefined,
    setItem: async <T>(key: string, value: T) => void entries.set(key, value),
    removeItem: async (key: string) => void entries.delete(key),
  }
}

/** DApps outside of the wallet, each with an address of its own, that do what they are told. */
export class Dapps {
  readonly sessions: Session[] = []
  readonly refusals: unknown[] = []
  readonly answers: Answer[] = []
  private readonly clients = new Map<string, Promise<Client>>()
  private count = 0

  constructor(private readonly services: () => DevnetServices) {}

  /** Gives the code that the wallet is to scan, and the session once the wallet has agreed. */
  async connect({ name = 'Exchange', url = DEFAULT_URL, icon, chain, optionalNamespaces }: Connecting) {
    const client = await this.open(name, url, icon)
    const { uri = '', approval } = await client.connect({
      optionalNamespaces: optionalNamespaces ?? {
        oskane: { chains: (chain ? [chain] : ['main', 'test']).map(chainIdOf), methods: METHODS, events: [] },
      },
    })
    const session = approval().then(({ topic, namespaces }) => {
      const accounts = Object.values(namespaces).flatMap(namespace => namespace.accounts)
      const opened = { topic, url, accounts }
      this.sessions.push(opened)
      return opened
    })
    session.catch(error => this.refusals.push(error))
    return { uri, session }
  }

  /** The number under which the next answer will be found. */
  get nextNumber(): number {
    return this.count + 1
  }

  /** Waits for the wallet's answer. */
  async request({ method, params, chain = 'main', topic, expiry }: Asking): Promise<unknown> {
    const answer: Answer = { number: ++this.count, method }
    const session = this.find(topic)
    const client = await this.open('', session.url)
    const request = { method, params }
    try {
      answer.result = await client.request({
        topic: session.topic,
        chainId: chainIdOf(chain),
        request,
        expiry,
      })
      return answer.result
    } catch (error) {
      answer.error = error instanceof Error ? { message: error.message } : error
      throw error
    } finally {
      this.answers.push(answer)
    }
  }

  async disconnect(topic?: string): Promise<void> {
    const session = this.find(topic)
    const client = await this.open('', session.url)
    await client.disconnect({ topic: session.topic, reason: { code: 6000, message: 'User disconnected.' } })
    this.forget(session.topic)
  }

  status = () => ({ sessions: this.sessions, refusals: this.refusals, answers: this.answers })

  async stop(): Promise<void> {
    for (const client of this.clients.values()) {
      const { core } = await client
      core.heartbeat.stop()
      await core.relayer.transportClose()
    }
  }

  private find(topic?: string): Session {
    const session = topic ? this.sessions.find(open => open.topic === topic) : this.sessions.at(-1)
    if (!session) throw new Error('no such session')
    return session
  }

  private forget(topic: string): void {
    const index = this.sessions.findIndex(session => session.topic === topic)
    if (index >= 0) this.sessions.splice(index, 1)
  }

  private open(name: string, url: string, icon?: string): Promise<Client> {
    const client = this.clients.get(url) ?? this.start(name, url, icon)
    this.clients.set(url, client)
    return client
  }

  private async start(name: string, url: string, ownIcon?: string): Promise<Client> {
    // Without this the client shares one connection with every other in the process, the wallet's too.
    process.env.DISABLE_GLOBAL_CORE = 'true'
    const { SignClient } = await import('@walletconnect/sign-client')
    const { relay, appHub } = this.services()
    const icon = ownIcon ?? `${appHub}/faviconV2?url=${encodeURIComponent(url)}`
    const client = await SignClient.init({
      relayUrl: relay,
      logger: 'silent',
      telemetryEnabled: false,
      storage: memory(),
      metadata: { name, url, description: `${name} for the local network`, icons: [icon] },
    })
    client.on('session_delete', ({ topic }) => this.forget(topic))
    return client
  }
}
