/*
 * Turns HTTP requests into calls on the running local network: its faults, application settings,
 * ledgers and chains. Handlers that need a body check it against a schema before they act. Routes
 * with `:chain` go through onChain, which finds the control of that chain and gives errors a
 * common form, while the others act on state that the chains share or on the network as a whole.
 */
import { z } from 'zod'
import type { ChainControl } from '../ChainControl'
import type { Faults } from '../http/Faults'
import { HttpError, type Routes } from '../http/router'
import { addressSchema, amountSchema, parseBody } from '../http/schemas'
import type { Ledgers } from '../ledger/Ledgers'
import { DELEGATOR_MODES } from './delegator'
import type { AppSettings } from './settings'

const on = z.object({ on: z.boolean() })
/**
 * Only `match` is required, and it can't be empty. `times` may be left out but not be 0.
 */
const fault = z.object({
  match: z.string().min(1),
  method: z.string().optional(),
  times: z.number().int().positive().optional(),
  delayMs: z.number().min(0).optional(),
  silent: z.boolean().optional(),
  drop: z.boolean().optional(),
  status: z.number().int().min(200).max(599).optional(),
  body: z.unknown().optional(),
})
const record = z.record(z.string(), z.unknown())

/** The control calls as HTTP, for tests that run in a browser or in another process. */
export function controlRoutes(
  chains: Record<string, ChainControl>,
  faults: Faults,
  settings: AppSettings,
  ledgers: Ledgers,
  status: () => unknown,
): Routes {
  // Makes a route handler from an action on one chain. An action that returns nothing answers {},
  // and a missing body counts as {}, so a schema with only optional fields accepts an empty
  // request.
  const onChain =
    (act: (control: ChainControl, body: unknown) => unknown) =>
    (request: { params: Record<string, string>; body: unknown }) => {
      const control = chains[request.params.chain ?? '']
      if (!control) throw new HttpError(404, 'no such chain')
      try {
        return act(control, request.body ?? {}) ?? {}
      } catch (error) {
        // An HttpError keeps its own status; another error thrown by the action becomes a 400 with
        // its message.
        if (error instanceof HttpError) throw error
        throw new HttpError(400, error instanceof Error ? error.message : 'failed')
      }
    }

  return {
    'GET /control': status,
    'POST /control/reset': () => {
      // Covers the shared state and all chains, so one call is enough between tests.
      faults.clear()
      settings.reset()
      ledgers.reset()
      for (const control of Object.values(chains)) control.reset()
      return {}
    },
    'POST /control/faults': ({ body }) => ({ id: faults.add(parseBody(fault, body)) }),
    'DELETE /control/faults': () => {
      faults.clear()
      return {}
    },
    'DELETE /control/faults/:id': ({ params }) => {
      // The id that POST /control/faults gave back; path parameters are text, hence Number().
      faults.remove(Number(params.id))
      return {}
    },
    'POST /control/feature-flags': ({ body }) => {
      settings.patchFlags(parseBody(record, body))
      return settings.flags
    },
    'POST /control/manifest': ({ body }) => {
      // Merges top-level keys only: { major: '2.0.0' } changes that field and keeps the rest,
      // while a nested object replaces the old one whole.
      settings.manifest = { ...settings.manifest, ...parseBody(record, body) }
      return settings.manifest
    },

    'POST /control/:chain/mine': onChain((control, body) => {
      // Without a count one block is mined; 0 or more than 5000 is refused.
      const { count } = parseBody(z.object({ count: z.number().int().min(1).max(5000).default(1) }), body)
      return { number: control.mine(count) }
    }),
    'POST /control/:chain/auto-mining': onChain((control, body) => {
      control.autoMining = parseBody(on, body).on
    }),
    'POST /control/:chain/take-transactions': onChain((control, body) =>
      control.takeTransactions(parseBody(on, body).on),
    ),
    'POST /control/:chain/fund': onChain((control, body) => {
      // Amounts go by token symbol, such as { QSK: '7', USDC: 3 }, as text or as numbers. When
      // they're left out, grant() gets undefined.
      const amounts = z.record(z.string(), amountSchema).optional()
      const request = parseBody(z.object({ address: addressSchema, amounts }), body)
      control.grant(request.address, request.amounts)
    }),
    'POST /control/:chain/send': onChain((control, body) => {
      const request = z.object({
        to: addressSchema,
        token: z.string().optional(),
        amount: amountSchema.optional(),
      })
      const { to, token, amount } = parseBody(request, body)
      return { id: control.sendTo(to, token, amount) }
    }),
    'POST /control/:chain/revert-next': onChain((control, body) => {
      // Unlike in mine, `count` may be 0 here, and when it's left out no default is filled in
      // before revertNext().
      const request = z.object({ count: z.number().int().min(0).optional(), reason: z.string().optional() })
      const { count, reason } = parseBody(request, body)
      control.revertNext(count, reason)
    }),
    'POST /control/:chain/fork': onChain((control, body) => control.setFork(parseBody(on, body).on)),
    'POST /control/:chain/fees': onChain((control, body) => {
      // A field left out stays out of what setFees() gets, so one fee can be sent without naming
      // the others.
      const request = z.object({
        baseFee: amountSchema.optional(),
        growth: z.number().min(-90).max(1000).optional(),
        priorityFee: amountSchema.optional(),
      })
      control.setFees(parseBody(request, body))
    }),
    'POST /control/:chain/nodes/:node': ({ params, body }) =>
      onChain(control => {
        // onChain hands over only the control and the body, so this route wraps it once more to
        // reach `params.node`. The check runs once the chain is found, so an unknown chain gives
        // 404 even with a wrong node number.
        if (!/^[1-4]$/.test(params.node ?? '')) throw new HttpError(400, 'nodes are numbered 1 to 4')
        control.setNode(Number(params.node), parseBody(on, body).on)
      })({ params, body }),
    'POST /control/:chain/silence-beats': onChain((control, body) =>
      control.silenceBeats(parseBody(on, body).on),
    ),
    'POST /control/:chain/drop-sockets': onChain(control => control.dropSockets()),
    'POST /control/:chain/delegator': onChain((control, body) =>
      control.setDelegator(parseBody(z.object({ mode: z.enum(DELEGATOR_MODES) }), body).mode),
    ),
    'POST /control/:chain/names': onChain((control, body) => {
      const { name, address } = parseBody(z.object({ name: z.string().min(1), address: addressSchema }), body)
      control.setName(name, address)
    }),
    'POST /control/:chain/history': onChain((control, body) =>
      control.addHistory(parseBody(z.looseObject({ eventName: z.string() }), body)),
    ),
  }
}
