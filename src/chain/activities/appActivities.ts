import { randomUUID } from '@/platform/uuid'
import { type Activity, ActivityType, type Network } from '@/types'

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
  content,
  purpose,
})

export const createSingTypedDataActivity = (
  network: Network,
  from: string,
  sender: string,
  typedData: unknown,
): Activity => ({
  ...createAppActivity(ActivityType.SIGN_TYPED_DATA, network, from),
  typedData,
  sender,
  clauses: [],
})
