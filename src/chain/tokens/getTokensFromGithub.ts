import { z } from 'zod'
import { TOKEN_REGISTRY_URL } from '@/constants/settings'
import { ERROR_EVENTS, type FungibleToken, NETWORK_TYPE, type Network } from '@/types'
import { warn } from '@/utils/logger'
import { requestJson } from '../http'

const TIMEOUT = 30_000

const FILES: Partial<Record<NETWORK_TYPE, string>> = {
  [NETWORK_TYPE.MAIN]: 'main.json',
  [NETWORK_TYPE.TEST]: 'test.json',
}

/** Other kinds of networks have no list that could be waited for. */
export const hasTokenList = ({ type }: Network): boolean => FILES[type] !== undefined

const entrySchema = z.looseObject({
  name: z.string(),
  symbol: z.string(),
  address: z.string().regex(/^0x[0-9a-f]{40}$/i),
  decimals: z.number().int().min(0).max(255),
  icon: z.string(),
  crossChainProvider: z.looseObject({ name: z.string().optional(), url: z.string() }).optional(),
})

/** The registry's tokens of a network; an entry that makes no sense costs only itself. */
export async function getTokensFromGithub({ network }: { network: Network }): Promise<FungibleToken[]> {
  const file = FILES[network.type]
  if (!file) return []
  // The registry's addresses have two slashes after its base.
  const entries = await requestJson(`${TOKEN_REGISTRY_URL}//${file}`, z.array(z.unknown()), {
    timeout: TIMEOUT,
  })
  return entries.flatMap(entry => {
    const { data: token, error } = entrySchema.safeParse(entry)
    if (!token) {
      warn(ERROR_EVENTS.TOKENS, 'Unreadable entry of the token registry', error)
      return []
    }
    const icon = `${TOKEN_REGISTRY_URL}//assets/${token.icon}`
    return [{ ...token, genesisId: network.genesis.id, icon, custom: false }]
  })
}
