import { z } from 'zod'
import { MARKETS_PROXY_URL, MARKETS_PUBLIC_URL } from '@/constants/settings'

const flag = (standard: boolean) => z.boolean().catch(standard)
const webAddress = (standard: string) =>
  z
    .string()
    .regex(/^https?:\/\/[^/\s]/i)
    .catch(standard)

/** Completes every record, at whatever depth a field is missing or of a wrong type. */
const group = <Fields extends z.ZodRawShape>(fields: Fields) =>
  z.preprocess(
    value => (typeof value === 'object' && value !== null && !Array.isArray(value) ? value : {}),
    z.object(fields),
  )

const platforms = (android: boolean, iOS: boolean) => group({ android: flag(android), iOS: flag(iOS) })

const featureFlagsSchema = group({
  marketsProxyFeature: group({
    enabled: flag(true),
    url: webAddress(MARKETS_PROXY_URL),
    fallbackUrl: webAddress(MARKETS_PUBLIC_URL),
  }),
  pushNotificationFeature: group({ enabled: flag(false) }),
  subdomainClaimFeature: group({ enabled: flag(true) }),
  paymentProvidersFeature: group({
    'coinbase-pay': platforms(true, false),
    transak: platforms(true, true),
    coinify: platforms(true, false),
  }),
  discoveryFeature: group({
    bannersAutoplay: flag(true),
    showTamselBanner: flag(false),
    showIronwellBanner: flag(false),
  }),
  forks: group({ PELAGON: group({ transactions: group({ ledger: flag(false) }) }) }),
})

export type FeatureFlags = z.infer<typeof featureFlagsSchema>

/** Readers rely on every field, and a service may leave any of them out. */
export const completeFeatureFlags = (flags: unknown): FeatureFlags => featureFlagsSchema.parse(flags)

export const defaultFeatureFlags = completeFeatureFlags({})
