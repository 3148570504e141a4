/*
 * Passes messages between WebSocket connections by topic, over JSON-RPC. A connection comes in
 * through accept, its calls go through hear to answer, and they end in subscribe or publish. What
 * is published goes at once to the other sockets on the topic, or waits in memory until one
 * subscribes or its time runs out. Both sides share the map of sockets to topics and the waiting
 * list.
 */
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import { z } from 'zod'

const text = z.string().min(1)
/** A browser's proof of where a message came from. Without one, the wallet asks for it. */
const attestation = z.string().optional()
/**
 * In seconds; publish turns it into milliseconds.
 */
const ttl = z.number().positive().default(300)
const callSchema = z.object({
  id: z.union([z.string(), z.number()]),
  method: z.string(),
  params: z.unknown(),
})
/**
 * Zod drops keys that aren't listed, so the rest objects spread in answer can only hold fields
 * named here.
 */
const schemas = {
  topic: z.object({ topic: text }),
  topics: z.object({ topics: z.array(text) }),
  publish: z.object({ topic: text, message: text, ttl, tag: z.number().optional(), attestation }),
  propose: z.object({ pairingTopic: text, sessionProposal: text, ttl, attestation }),
  approve: z.object({
    pairingTopic: text,
    sessionTopic: text,
    sessionProposalResponse: text,
    sessionSettlementRequest: text,
    ttl,
  }),
}

interface Message {
  topic: string
  message: string
  attestation?: string
  publishedAt: number
  tag: number
  expiresAt: number
}

/** Clients in Node.js hang up after 35 seconds of silence. */
const PING_MS = 20_000

/** Carries sealed messages between wallets and dApps. Who isn't there finds them later. */
export class Relay {
  private readonly server = new WebSocketServer({ noServer: true })
  /**
   * Also the list of open connections: pings, drops and deliveries all go through its keys.
   */
  private readonly topics = new Map<WebSocket, Set<string>>()
  private waiting: Message[] = []
  private count = 0
  private isRunning = true
  /**
   * Unref keeps this timer from holding the process open by itself.
   */
  private readonly pinging = setInterval(() => {
    for (const socket of this.topics.keys()) socket.ping()
  }, PING_MS).unref()

  /** While off, nobody gets through. */
  setRunning(on: boolean): void {
    // The flag changes before the sockets are cut, so a client that reconnects at once is turned
    // away. Waiting messages survive the break, but subscriptions go with their sockets and have
    // to be made again.
    this.isRunning = on
    if (!on) this.drop()
  }

  accept(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    if (!this.isRunning) {
      socket.destroy()
      return
    }
    this.server.handleUpgrade(request, socket, head, connection => {
      this.topics.set(connection, new Set())
      connection.on('close', () => this.topics.delete(connection))
      // An error event without a listener would be thrown and could end the process.
      connection.on('error', () => connection.terminate())
      connection.on('message', data => this.hear(connection, String(data)))
    })
  }

  drop(): void {
    for (const socket of this.topics.keys()) socket.terminate()
  }

  stop(): void {
    clearInterval(this.pinging)
    this.drop()
  }

  private hear(socket: WebSocket, data: string): void {
    // Stays 0 when the call can't be parsed far enough to know its id, so the error reply still
    // carries one.
    let id: string | number = 0
    try {
      const call = JSON.parse(data)
      // An answer only says that a message has arrived.
      if (!call.method) return
      const { method, params, ...rest } = callSchema.parse(call)
      id = rest.id
      socket.send(JSON.stringify({ id, jsonrpc: '2.0', result: this.answer(socket, method, params) }))
    } catch (error) {
      const message = error instanceof Error ? error.message : 'failed'
      socket.send(JSON.stringify({ id, jsonrpc: '2.0', error: { code: -32000, message } }))
    }
  }

  private answer(socket: WebSocket, method: string, params: unknown): unknown {
    switch (method) {
      case 'irn_subscribe':
        return this.subscribe(socket, schemas.topic.parse(params).topic)
      case 'irn_batchSubscribe':
        return schemas.topics.parse(params).topics.map(topic => this.subscribe(socket, topic))
      case 'irn_unsubscribe':
        this.topics.get(socket)?.delete(schemas.topic.parse(params).topic)
        return true
      case 'irn_publish':
        this.publish(socket, schemas.publish.parse(params))
        return true
      case 'wc_proposeSession': {
        const { pairingTopic: topic, sessionProposal: message, ...rest } = schemas.propose.parse(params)
        // Subscribing comes first. With nobody else on the topic, publish puts the proposal on the
        // waiting list, and a later subscribe by the same socket would take it straight back to
        // its sender.
        this.subscribe(socket, topic)
        this.publish(socket, { topic, message, ...rest })
        return true
      }
      case 'wc_approveSession': {
        const { pairingTopic, sessionTopic, ttl, ...messages } = schemas.approve.parse(params)
        this.subscribe(socket, pairingTopic)
        this.subscribe(socket, sessionTopic)
        this.publish(socket, { topic: pairingTopic, message: messages.sessionProposalResponse, ttl })
        this.publish(socket, { topic: sessionTopic, message: messages.sessionSettlementRequest, ttl })
        return true
      }
      default:
        throw new Error(`Unknown method ${method}`)
    }
  }

  /**
   * Hands the waiting messages of the topic to this socket and removes them, so a second
   * subscriber won't get them. Expired messages of every topic are cleared out in the same pass.
   */
  private subscribe(socket: WebSocket, topic: string): string {
    this.topics.get(socket)?.add(topic)
    const now = Date.now()
    const mine = this.waiting.filter(message => message.topic === topic && message.expiresAt > now)
    this.waiting = this.waiting.filter(message => message.topic !== topic && message.expiresAt > now)
    // The subscription has to be known before its first message.
    setTimeout(() => {
      for (const message of mine) this.send(socket, message)
    }, 0)
    return topic
  }

  private publish(
    from: WebSocket,
    {
      ttl,
      tag = 0,
      ...sent
    }: Pick<Message, 'topic' | 'message' | 'attestation'> & { ttl: number; tag?: number },
  ): void {
    const now = Date.now()
    const { topic } = sent
    // With the default ttl of 300, a message expires 300,000 ms after it was published.
    const whole = { ...sent, tag, publishedAt: now, expiresAt: now + ttl * 1000 }
    const others = [...this.topics].filter(([socket, topics]) => socket !== from && topics.has(topic))
    // Stored only when no other socket listens. Once delivered to one, it isn't kept for those who
    // subscribe later.
    if (others.length === 0) this.waiting.push(whole)
    for (const [socket] of others) this.send(socket, whole)
  }

  /**
   * Leaves out expiresAt, which matters only to the waiting list. The subscription id is the topic
   * itself, the same value that subscribe returned.
   */
  private send(socket: WebSocket, { expiresAt: _, ...data }: Message): void {
    const params = { id: data.topic, data }
    socket.send(JSON.stringify({ id: ++this.count, jsonrpc: '2.0', method: 'irn_subscription', params }))
  }
}
