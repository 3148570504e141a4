/*
 * Holds the feature flags and the release manifest that the wallet fetches, and lets them be
 * changed while the network runs. Changes are kept apart from the standard flags and laid over
 * them at each read, so the market address is looked up afresh and a reset only has to forget the
 * changes.
 */
import type { Routes } from '../http/router'
import { HttpError } from '../http/router'

/** The wallet's own defaults, whole: a fetched record takes their place and is not completed. */
export const standardFlags = (marketData: string) => ({
  marketsProxyFeature: { enabled: true, url: marketData, fallbackUrl: marketData },
  pushNotificationFeature: { enabled: false },
  subdomainClaimFeature: { enabled: true },
  paymentProvidersFeature: {
    'coinbase-pay': { android: true, iOS: false },
    transak: { android: true, iOS: true },
    coinify: { android: true, iOS: false },
  },
  discoveryFeature: { bannersAutoplay: true, showTamselBanner: false, showIronwellBanner: false },
  forks: { PELAGON: { transactions: { ledger: false } } },
})

export const standardManifest = { major: '1.0.0', latest: '1.0.0' }

type Json = { [key: string]: unknown }

/** What the wallet is told about itself: feature flags and the newest release. */
export class AppSettings {
  private flagChanges: Json = {}
  manifest: Json = { ...standardManifest }

  constructor(private readonly marketData: () => string) {}

  get flags(): Json {
    return merge(standardFlags(this.marketData()), this.flagChanges)
  }

  /** Changes the named members, however deep, and leaves the rest. */
  patchFlags(changes: Json): void {
    // Adds to earlier patches; where both name the same member, the later one wins.
    this.flagChanges = merge(this.flagChanges, changes)
  }

  reset(): void {
    this.flagChanges = {}
    this.manifest = { ...standardManifest }
  }

  routes(): Routes {
    return {
      'GET /feature-flags.json': () => this.flags,
      'GET /releases/:platform/manifest.json': ({ params }) => {
        // Both platforms get the same manifest; the name is only checked.
        if (!['ios', 'android'].includes(params.platform ?? '')) throw new HttpError(404, 'no such platform')
        return this.manifest
      },
    }
  }
}

/**
 * Arrays don't count as records, so merge replaces them whole.
 */
const isRecord = (value: unknown): value is Json =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/**
 * Changes neither argument: a new object is made at each level where two records meet. Laying {a:
 * {y: 3}} over {a: {x: 1, y: 2}} gives {a: {x: 1, y: 3}}.
 */
function merge(base: Json, changes: Json): Json {
  const merged = { ...base }
  for (const [key, value] of Object.entries(changes)) {
    // Looks at own members only, so a key like "constructor" doesn't meet an inherited value.
    const before = Object.hasOwn(base, key) ? base[key] : undefined
    merged[key] = isRecord(before) && isRecord(value) ? merge(before, value) : value
  }
  return merged
}
