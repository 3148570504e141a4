import { type BlockSummary, Driver } from '@/chainkit/nodeDriver'
import type { SimpleNet } from '@/chainkit/simpleNet'
import { createEmitter } from '@/platform/emitter'
import type { Network } from '@/types'
import { CustomNet } from './CustomNet'
import { type ChainStatus, type Morvek, newMorvek } from './newMorvek'

/** The read client with its status of one moment: another record for every new head. */
export type PublishedMorvek = Omit<Morvek, 'status'> & { readonly status: ChainStatus }

export type ChainConnection = ReturnType<typeof createChainConnection>

/** Keeps one read client on the network that it is told of. One that begins asleep asks nothing until it is woken. */
export function createChainConnection(network: Network, isAsleep = false) {
  let url = network.currentUrl
  let driver: Driver | undefined
  let published = open(network)
  const changes = createEmitter<void>()

  function open({ genesis }: Network): PublishedMorvek {
    driver?.close()
    // Each request goes to the node in use: a failover moves the client without losing its head.
    const net: Pick<SimpleNet, 'baseUrl' | 'http'> = {
      get baseUrl() {
        return url
      },
      http: (...request) => new CustomNet(url).http(...request),
    }
    const opened = new Driver(net, genesis)
    driver = opened
    opened.sleep(isAsleep)
    const client = newMorvek(opened)
    const publish = () => ({ ...client, status: client.status })

    const ticker = client.ticker()
    const follow = async () => {
      await ticker.next()
      if (driver !== opened) return
      published = publish()
      changes.emit()
      follow()
    }
    follow()
    return publish()
  }

  return {
    get client(): PublishedMorvek {
      return published
    },
    /** Another chain gets a client of its own, another node of the same chain doesn't. */
    use(next: Network): void {
      const isSameNode = url === next.currentUrl
      url = next.currentUrl
      if (driver && next.genesis.id === driver.genesis.id) {
        if (!isSameNode) driver.ask()
        return
      }
      published = open(next)
      changes.emit()
    },
    /** Takes a block that a node told of by itself: it counts only if it is from the node in use. */
    hear({ id, number, timestamp, parentID }: BlockSummary, nodeUrl: string): void {
      if (nodeUrl === url) driver?.hear({ id, number, timestamp, parentID })
    },
    /** The node is left alone while asleep, and asked at once on waking up. */
    sleep(sleeps: boolean): void {
      isAsleep = sleeps
      driver?.sleep(sleeps)
    },
    subscribe: changes.subscribe,
    close(): void {
      driver?.close()
      driver = undefined
    },
  }
}
