/*
 * Builds records of what the user does with an app outside the chain: connecting, signing a
 * certificate and signing typed data. They share a base with a random id, the current time and the
 * network's genesis id, and differ in what is added to it.
 */
import { randomUUID } from '@/platform/uuid'
import { type Activity, ActivityType, type Network } from '@/types'
import { cutText, cutValue } from '@/utils/cutContent'

const createAppActivity = (type: ActivityType, network: Network, from: string): Activity => ({
  from,
  id: randomUUID(),
  type,
  timestamp: Date.now(),
  isTransaction: false,
  genesisId: network.genesis.id,
})

export const createConnectedAppActivity = (
  network: Network,
  from: string,
  name?: string,
  linkUrl?: string,
  description?: string,
  methods?: string[],
): Activity => ({
  ...createAppActivity(ActivityType.CONNECTED_APP_TRANSACTION, network, from),
  name,
  linkUrl,
  description,
  methods,
})

/**
 * Long content is cut; undefined or empty content stays as it is.
 */
export const createSignCertificateActivity = (
  network: Network,
  from: string,
  name?: string,
  linkUrl?: string,
  content?: string,
  purpose?: string,
): Activity => ({
  ...createAppActivity(ActivityType.SIGN_CERT, network, from),
  name,
  linkUrl,
  content: content && cutText(content),
  purpose,
})

/**
 * A caller may pass an object with more members, as only these five are picked from it. The
 * record's own timestamp is in milliseconds, unlike this one.
 */
export interface SignedTypedData {
  domain: object
  value: unknown
  signer: string
  /** Seconds since the epoch. */
  timestamp: number
  signature: string
}

/** Keeps what the details show, not the request around it: the state is written whole at each change. */
export const createSingTypedDataActivity = (
  network: Network,
  from: string,
  sender: string,
  { domain, value, signer, timestamp, signature }: SignedTypedData,
): Activity => ({
  ...createAppActivity(ActivityType.SIGN_TYPED_DATA, network, from),
  typedData: { domain: cutValue(domain), value: cutValue(value), signer, timestamp, signature },
  sender,
  clauses: [],
})
