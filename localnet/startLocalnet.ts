/*
 * Starts the whole local network in one process: three chains with their nodes, the services
 * around them, and two HTTP servers on neighbouring ports. The chains are opened first, then their
 * routes are gathered into the servers, and only after listening is the public address known and
 * handed to the services through closures. A timer then mines blocks until stop is called. The
 * returned object exposes the same live parts that the routes use, so tests can steer them
 * directly.
 */
import type { Server } from 'node:http'
import { DEVNET_PORT, type DevnetChain, type DevnetServices, devnetServices } from '@/constants/devnet'
import { ChainControl } from './ChainControl'
import type { Chain } from './chain/Chain'
import { History } from './chain/History'
import { createWorld, developmentAccounts, fund } from './chain/world'
import { Faults } from './http/Faults'
import { listenOnPair } from './http/ports'
import { type Routes, reply, under } from './http/router'
import { createHttpServer } from './http/server'
import { Ledgers } from './ledger/Ledgers'
import { ledgerAccounts } from './ledger/phrases'
import { Beats } from './services/beats'
import { catalogueRoutes } from './services/catalogues'
import { cloudRoutes } from './services/clouds'
import { controlRoutes } from './services/control'
import { Delegator } from './services/delegator'
import { gatewayRoutes } from './services/gateway'
import { indexerRoutes } from './services/indexer'
import { marketRoutes } from './services/market'
import { nodeRoutes } from './services/node'
import { pageRoutes, underOtherName } from './services/pages'
import { PushService } from './services/push'
import { rampRoutes } from './services/ramps'
import { AppSettings } from './services/settings'
import { Dapps } from './walletConnect/Dapps'
import { dappRoutes } from './walletConnect/dappRoutes'
import { Relay } from './walletConnect/Relay'

export interface LocalnetOptions {
  /** The first of two neighbouring ports; 0 takes any free pair. */
  port?: number
  /** Fails when the port is taken, instead of trying the next ones. */
  strictPort?: boolean
  /** The interface to listen on. */
  host?: string
  /** How clients reach this machine, when that is not `host`. */
  publicHost?: string
  /** Milliseconds between blocks; 0 leaves mining to the tests. */
  blockTime?: number
  /** Chains that begin with dynamic fees. */
  forked?: Partial<Record<DevnetChain, boolean>>
}

export interface Localnet {
  /** What the app is told in EXPO_PUBLIC_LOCALNET_URL. */
  url: string
  services: DevnetServices
  /** Accounts that start with funds. */
  accounts: string[]
  chains: Record<DevnetChain, Chain>
  /**
   * Keyed by chain, like chains above; the node paths check here whether a node is stopped.
   */
  control: Record<DevnetChain, ChainControl>
  /**
   * Shared by both servers, so a fault set here can concern either of them.
   */
  faults: Faults
  ledgers: Ledgers
  settings: AppSettings
  relay: Relay
  dapps: Dapps
  stop(): Promise<void>
}

const CHAINS: DevnetChain[] = ['main', 'test', 'third']
const NODES = ['1', '2', '3', '4']
const FORKED_AT_START = { main: true, test: true, third: false }
/**
 * Splits "/node/main/2/blocks/best" into main, 2 and "/blocks/best". The names and digits repeat
 * CHAINS and NODES, so a new chain or node must be added here too; otherwise it could neither be
 * stopped nor reached for beats.
 */
const NODE_PATH = /^\/node\/(main|test|third)\/([1-4])(\/.*)$/
const BEAT_PATH = '/subscriptions/beat2'
/**
 * Must stay at 8 or more, or the genesis block would be among the last eight.
 */
const FIRST_HEAD = 10
const FUNDED_ON_LEDGER = 3
const PLENTY = 10n ** 30n

/**
 * Builds one chain with its history, beats, delegator and control, all working on the same world,
 * and the routes under the chain's own paths. Nothing listens yet; the caller mounts the routes.
 */
function openChain(name: DevnetChain, forked: boolean) {
  const world = createWorld(name, forked)
  const { chain } = world
  const history = new History(chain)
  const beats = new Beats(chain)
  const delegator = new Delegator(world)
  fund(world, delegator.address, { ZEMT: PLENTY })
  // Wallets judge fees by the last eight blocks, and the genesis block has none to show.
  for (const account of ledgerAccounts(FUNDED_ON_LEDGER)) fund(world, account)
  for (let i = 0; i < FIRST_HEAD; i++) chain.mine()

  const routes: Routes = {}
  // The four nodes share one chain and differ only in their path, which is what allows one to be
  // stopped while the others go on.
  for (const node of NODES) Object.assign(routes, under(`/node/${name}/${node}`, nodeRoutes(chain, history)))
  // The third chain has nodes only: no indexer, sponsor or explorer here, and no delegator on the
  // second server.
  if (name !== 'third') {
    Object.assign(routes, under(`/indexer/${name}/api/v1`, indexerRoutes(world, history)), {
      [`POST /sponsor/${name}`]: ({ body }: { body: unknown }) => delegator.sponsor(body),
      [`GET /explorer/${name}/transactions/:id`]: ({ params }: { params: Record<string, string> }) =>
        reply(200, JSON.stringify(chain.transactions.get(params.id ?? '') ?? 'not found', null, 2)),
    })
  }
  const control = new ChainControl(world, history, beats, delegator)
  return { name, chain, beats, delegator, control, routes }
}

type OpenChain = ReturnType<typeof openChain>

const byName = <T>(opened: OpenChain[], pick: (chain: OpenChain) => T): Record<DevnetChain, T> => {
  // The assertion holds because opened is made from CHAINS, which lists each of the three names.
  const find = (name: DevnetChain) => pick(opened.find(chain => chain.name === name)!)
  return { main: find('main'), test: find('test'), third: find('third') }
}

export async function startLocalnet(options: LocalnetOptions = {}): Promise<Localnet> {
  const { host = '127.0.0.1', port = DEVNET_PORT, blockTime = 1000, strictPort = false } = options
  // An explicit false counts, since only a missing option falls back to the chain's default.
  const opened = CHAINS.map(name => openChain(name, options.forked?.[name] ?? FORKED_AT_START[name]))
  const chains = byName(opened, ({ chain }) => chain)
  const control = byName(opened, chain => chain.control)
  const accounts = developmentAccounts()
  const faults = new Faults()
  const ledgers = new Ledgers()

  // The address is known only once a port is found, and is asked for only by requests.
  let services = devnetServices()
  const settings = new AppSettings(() => services.marketData)
  const relay = new Relay()
  const dapps = new Dapps(() => services)

  // Paths outside the nodes don't match the pattern, leave node undefined and are never stopped.
  const isStopped = (path: string) => {
    const [, name, node] = NODE_PATH.exec(path) ?? []
    return !!node && opened.some(chain => chain.name === name && chain.control.isNodeStopped(node))
  }
  // The routes are spread into one object, so a key that occurs twice keeps the handler of the
  // later spread.
  const main = createHttpServer({
    faults,
    isStopped,
    routes: {
      ...Object.assign({}, ...opened.map(({ routes }) => routes)),
      ...catalogueRoutes(() => underOtherName(services.pages)),
      ...pageRoutes(() => services.pages),
      ...rampRoutes(chains.main, control.main),
      ...gatewayRoutes(() => services),
      ...cloudRoutes(),
      ...under(
        '/market',
        marketRoutes(() => `${services.marketData}images`),
      ),
      ...settings.routes(),
      ...dappRoutes(dapps, relay),
      ...new PushService().routes(),
      // Before the calls of chains, which would take "ledgers" for the name of one.
      ...ledgers.routes(),
      ...controlRoutes(control, faults, settings, ledgers, () => ({ services, accounts })),
    },
    // Sorts the socket requests: the relay by its exact path, then the ledgers, then the beats of
    // a chain.
    onUpgrade(request, socket, head) {
      const [path = '', search = ''] = (request.url ?? '').split('?')
      if (path === '/relay') {
        relay.accept(request, socket, head)
        return
      }
      const [, name, node = '', rest] = NODE_PATH.exec(path) ?? []
      const chain = opened.find(candidate => candidate.name === name)
      // Asked before the check below, which would destroy a socket meant for a ledger, as its path
      // names no chain.
      if (ledgers.accept(path, request, socket, head)) return
      // Nobody else answers an upgrade, so a socket left alone would keep its client waiting.
      if (!chain || rest !== BEAT_PATH) socket.destroy()
      else chain.beats.accept(request, socket, head, node, new URLSearchParams(search).get('pos'))
    },
  })
  // A server of its own for the delegators, on the second port, under the same faults and stopped
  // nodes as the main one.
  const delegators = createHttpServer({
    faults,
    isStopped,
    routes: Object.assign(
      {},
      ...opened
        .filter(({ name }) => name !== 'third')
        .map(({ name, delegator }) => under(`/delegator/${name}`, delegator.routes())),
    ),
  })

  const chosen = await listenOnPair([main, delegators], host, port, strictPort)
  // The interface to listen on may be no address that a phone can reach, so publicHost takes its
  // place in the address.
  const url = `http://${options.publicHost ?? host}:${chosen}`
  // The closures above read this variable at each call, so they give the real address from here
  // on. Passing them the value itself would have fixed the first one.
  services = devnetServices(url)

  // With a blockTime of 0 this is false and no interval exists, which is why stop checks it.
  const timer =
    blockTime > 0 &&
    setInterval(() => {
      // Asked anew at each tick, so mining can be paused for one chain while the others go on.
      for (const chain of opened) if (chain.control.autoMining) chain.chain.mine()
    }, blockTime)

  return {
    url,
    services,
    accounts,
    chains,
    control,
    faults,
    ledgers,
    settings,
    relay,
    dapps,
    // The timer goes first, so that no further block is mined by it during the shutdown. The
    // long-lived sockets end before the servers close, because a server waits for open connections
    // and closeAllConnections leaves upgraded ones alone. The dApps stop while the relay is still
    // running.
    async stop() {
      if (timer) clearInterval(timer)
      ledgers.stop()
      for (const { beats } of opened) beats.drop()
      await dapps.stop()
      relay.stop()
      await Promise.all([main, delegators].map(close))
    },
  }
}

const close = (server: Server) =>
  new Promise<void>(resolve => {
    // Resolves even when close reports an error, such as a server that isn't running.
    server.close(() => resolve())
    // Requests that were told to wait for ever end here.
    server.closeAllConnections()
  })
