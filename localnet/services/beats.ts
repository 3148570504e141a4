/*
 * Pushes a message over WebSocket to the connected clients when a chain gets a new block, unless
 * silenced. The message carries a Bloom filter over the addresses that the block's transactions
 * touch, so a client can tell whether the block may concern it without fetching it. Sockets are
 * kept with the node address they belong to, which lets drop() cut those of a single node.
 */
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import { createBloom } from '@/chainkit/bloom'
import type { Chain } from '../chain/Chain'
import type { Block, MinedTransaction } from '../chain/records'

/**
 * Sent along as `k`, as a reader must test the filter with the same number that built it.
 */
const HASH_FUNCTIONS = 7

/** The stream of new blocks that a chain's nodes push. */
export class Beats {
  /** While on, sockets stay open and nothing comes. */
  silent = false

  private readonly server = new WebSocketServer({ noServer: true })
  private readonly nodes = new Map<WebSocket, string>()

  constructor(private readonly chain: Chain) {
    chain.onBlock((block, transactions) => {
      if (this.silent || this.nodes.size === 0) return
      const message = JSON.stringify(beatOf(block, transactions))
      for (const socket of this.nodes.keys()) socket.send(message)
    })
  }

  /** With a position, what came after that block is sent first. */
  accept(
    request: IncomingMessage,
    socket: Duplex,
    head: Buffer,
    node: string,
    position: string | null,
  ): void {
    // The socket joins the live list and then catches up in one synchronous run, so no new block
    // can come in between.
    this.server.handleUpgrade(request, socket, head, connection => {
      this.nodes.set(connection, node)
      connection.on('close', () => this.nodes.delete(connection))
      connection.on('error', () => connection.terminate())
      const last = position ? this.chain.block(position) : undefined
      if (!last || this.silent) return
      // Takes a block's number as its place in the list: a client that last saw block 5 gets 6 and
      // later. An unknown position gets no replay.
      for (const block of this.chain.blocks.slice(last.number + 1)) {
        const transactions = block.transactions.flatMap(id => this.chain.transactions.get(id) ?? [])
        connection.send(JSON.stringify(beatOf(block, transactions)))
      }
    })
  }

  /** Cuts the sockets of one node address, or all, without a farewell. */
  drop(node?: string): void {
    for (const [socket, owner] of this.nodes) {
      // The 'close' handler then removes the socket from the map.
      if (node === undefined || owner === node) socket.terminate()
    }
  }
}

function beatOf(block: Block, transactions: MinedTransaction[]) {
  const { number, id, parentID, timestamp, gasLimit, txsFeatures, baseFeePerGas } = block
  return {
    number,
    id,
    parentID,
    timestamp,
    gasLimit,
    bloom: createBloom(transactions.flatMap(touched), HASH_FUNCTIONS),
    k: HASH_FUNCTIONS,
    txsFeatures,
    obsolete: false,
    ...(baseFeePerGas ? { baseFeePerGas } : {}),
  }
}

/**
 * An address as an indexed event argument fills 32 bytes: 12 zero bytes, then its own 20. A small
 * number has the same form and gets in too, which only adds a possible false hit, as Bloom filters
 * have anyway.
 */
const ADDRESS_TOPIC = /^0x0{24}([0-9a-f]{40})$/

/** Everyone a transaction concerns: its parties, its contracts and the addresses in their events. */
function touched({ origin, payer, body, receipt }: MinedTransaction): string[] {
  return [
    origin,
    payer,
    ...body.clauses.flatMap(({ to }) => to ?? []),
    ...receipt.outputs.flatMap(({ events, transfers }) => [
      ...transfers.flatMap(({ sender, recipient }) => [sender, recipient]),
      ...events.flatMap(({ address, topics }) => [
        address,
        ...topics.flatMap(topic => {
          const [, digits] = ADDRESS_TOPIC.exec(topic) ?? []
          return digits ? [`0x${digits}`] : []
        }),
      ]),
    ]),
  ]
}
