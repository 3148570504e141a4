import { MARKETS_PROXY_URL, MARKETS_PUBLIC_URL } from '@/constants/settings'

export const defaultFeatureFlags = {
  marketsProxyFeature: { enabled: true, url: MARKETS_PROXY_URL, fallbackUrl: MARKETS_PUBLIC_URL },
  pushNotificationFeature: { enabled: false },
  subdomainClaimFeature: { enabled: true },
  paymentProvidersFeature: {
    'coinbase-pay': { android: true, iOS: false },
    transak: { android: true, iOS: true },
    coinify: { android: true, iOS: false },
  },
  discoveryFeature: { bannersAutoplay: true, showTamselBanner: false, showIronwellBanner: false },
  forks: { PELAGON: { transactions: { ledger: false } } },
}

export type FeatureFlags = typeof defaultFeatureFlags

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Takes from the value what has the standard's form. Every text among the flags is a web address. */
function completeOver<Flags>(standard: Flags, value: unknown): Flags {
  if (isRecord(standard)) {
    const given = isRecord(value) ? value : {}
    const members = Object.entries(standard).map(([name, member]) => [
      name,
      completeOver(member, given[name]),
    ])
    return Object.fromEntries(members)
  }
  const isSound = typeof standard === 'string' ? /^https?:\/\/[^/\s]/i.test(String(value)) : true
  return typeof value === typeof standard && isSound ? (value as Flags) : standard
}

/** Readers rely on every field, and a service may leave any of them out. Runs at the start: no schema library. */
export const completeFeatureFlags = (flags: unknown): FeatureFlags => completeOver(defaultFeatureFlags, flags)
