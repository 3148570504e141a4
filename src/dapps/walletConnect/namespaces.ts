/*
 * Compares what a dApp asks for with what the wallet offers, and turns it into what a session
 * grants. The two steps are separate: `buildNamespaces` copies methods and events as they were
 * asked for and checks nothing, so a refusal has to come from `validateRequestNamespaces`.
 */
import { RequestMethods } from '@/types'

export interface AskedNamespace {
  chains?: string[]
  methods?: string[]
  events?: string[]
}

type AskedNamespaces = Record<string, AskedNamespace>

export interface ApprovedNamespace {
  methods: string[]
  events: string[]
  accounts: string[]
}

export const WCSupportedChains: Record<string, { methods: readonly string[]; events: readonly string[] }> = {
  oskane: {
    methods: [
      RequestMethods.SIGN_CERTIFICATE,
      RequestMethods.REQUEST_TRANSACTION,
      RequestMethods.PERSONAL_SIGN,
      RequestMethods.SIGN_TYPED_DATA,
    ],
    events: [],
  },
}

export type UnsupportedReason = 'UNSUPPORTED_CHAINS' | 'UNSUPPORTED_METHODS' | 'UNSUPPORTED_EVENTS'

/** Why the wallet can't give what a dApp asks for; nothing when it can. */
export function validateRequestNamespaces(
  namespaces?: AskedNamespaces | null,
): UnsupportedReason | undefined {
  for (const [name, { methods = [], events = [] }] of Object.entries(namespaces ?? {})) {
    // The name comes from the dApp. Without `hasOwn`, one such as `constructor` would find an
    // inherited member instead of nothing.
    const supported = Object.hasOwn(WCSupportedChains, name) ? WCSupportedChains[name] : undefined
    if (!supported) return 'UNSUPPORTED_CHAINS'
    if (methods.some(method => !supported.methods.includes(method))) return 'UNSUPPORTED_METHODS'
    if (events.some(event => !supported.events.includes(event))) return 'UNSUPPORTED_EVENTS'
  }
  return undefined
}

/**
 * A `Set` keeps the order of first appearance, so earlier lists lead.
 */
const distinctValues = <T>(...lists: T[][]): T[] => [...new Set(lists.flat())]

/** What a session gets: all that was asked for, for one address. Without chains, it is good for all of `chainIds`. */
export function buildNamespaces(
  asked: (AskedNamespaces | undefined)[],
  chainIds: string[],
  address: string,
): Record<string, ApprovedNamespace> {
  const approved: Record<string, ApprovedNamespace> = {}
  for (const [name, namespace] of asked.flatMap(namespaces => Object.entries(namespaces ?? {}))) {
    // The default is for missing chains only: an empty list stays empty and gives no accounts.
    const { chains = chainIds, methods = [], events = [] } = namespace
    const accounts = chains.map(chain => `${chain}:${address}`)
    const earlier = approved[name]
    // The same name can come from several entries of `asked`; they are joined, so a later one adds
    // to an earlier one and doesn't replace it.
    approved[name] = earlier
      ? {
          methods: distinctValues(earlier.methods, methods),
          events: distinctValues(earlier.events, events),
          accounts: distinctValues(earlier.accounts, accounts),
        }
      : { methods, events, accounts }
  }
  return approved
}
