/*
 * Maps HTTP control calls onto the simulated dApps and the relay, checking request bodies against
 * the schemas here first. Connecting and requesting return before the wallet has reacted; the
 * outcome shows up later in the status route.
 */
import { z } from 'zod'
import type { Routes } from '../http/router'
import { parseBody } from '../http/schemas'
import type { Dapps } from './Dapps'
import type { Relay } from './Relay'

const text = z.string().min(1)
const connecting = z.object({
  name: text.optional(),
  url: text.optional(),
  icon: text.optional(),
  chain: z.enum(['main', 'test', 'third']).optional(),
  optionalNamespaces: z
    .record(
      z.string(),
      z.object({
        chains: z.array(z.string()).optional(),
        methods: z.array(z.string()),
        events: z.array(z.string()),
      }),
    )
    .optional(),
})
const asking = z.object({
  method: text,
  params: z.unknown(),
  chain: text.optional(),
  topic: text.optional(),
  expiry: z.number().optional(),
})
const session = z.object({ topic: text.optional() })

/** The dApps' side of the control calls. Answers are read later: people take their time. */
export const dappRoutes = (dapps: Dapps, relay: Relay): Routes => ({
  'GET /control/dapp': dapps.status,
  'POST /control/dapp/connect': async ({ body }) => {
    // Only the code is awaited. The session promise stays pending until the wallet agrees, which
    // it can't do before it has the code.
    const { uri } = await dapps.connect(parseBody(connecting, body ?? {}))
    return { uri }
  },
  'POST /control/dapp/request': ({ body }) => {
    // Has to be read before the call: request raises the counter as soon as it starts, so a count
    // of 4 gives 5 in both places.
    const number = dapps.nextNumber
    dapps.request(parseBody(asking, body)).catch(() => {})
    return { number }
  },
  'POST /control/dapp/disconnect': async ({ body }) => {
    await dapps.disconnect(parseBody(session, body ?? {}).topic)
    return {}
  },
  'POST /control/relay': ({ body }) => {
    relay.setRunning(parseBody(z.object({ on: z.boolean() }), body).on)
    return {}
  },
})
