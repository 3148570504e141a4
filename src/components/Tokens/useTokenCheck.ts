import { useQuery } from '@tanstack/react-query'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectVisibleCustomTokens } from '@/store/selectors/balanceSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import type { FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import { labelled } from '@/utils/tokenLabel'
import { getCustomTokenInfo } from './getCustomTokenInfo'

type Verdict = { token?: FungibleToken; error?: string }

/** Whether the token at this address can be added as a custom one. Says nothing while it is being typed or read. */
export function useTokenCheck(text: string): Verdict {
  const { LL } = useI18nContext()
  const network = useAppSelector(selectSelectedNetwork)
  const client = useSteadyMorvek()
  const official = useAppSelector(selectOfficialTokens)
  const shown = useAppSelector(selectVisibleCustomTokens)

  const address = text && AddressUtils.isValid(text) ? HexUtils.normalize(text) : ''
  const isIn = (tokens: FungibleToken[]) =>
    tokens.some(token => AddressUtils.compareAddresses(token.address, address))
  const isOfficial = address !== '' && isIn(official)
  const isShown = address !== '' && isIn(shown)

  // Kept by chain and address, so that the answer to an earlier text is never taken for this one's.
  const { data: token } = useQuery({
    queryKey: ['CUSTOM_TOKEN', client.genesis.id, address],
    queryFn: async () =>
      (await getCustomTokenInfo({ tokenAddress: address, morvekClient: client, network })) ?? null,
    // Right after a switch the client still reads the chain that was left.
    enabled: address !== '' && !isOfficial && !isShown && client.genesis.id === network.genesis.id,
    gcTime: 0,
  })

  if (isOfficial) return { error: LL.MANAGE_CUSTOM_TOKENS_ERROR_OFFICIAL_TOKEN() }
  if (isShown) return { error: LL.MANAGE_CUSTOM_TOKENS_ERROR_ALREADY_PRESENT() }
  if (token === undefined) return {}
  if (token === null) return { error: LL.MANAGE_CUSTOM_TOKENS_ERROR_WRONG_ADDRESS() }
  return token.name && token.symbol
    ? { token: labelled(token, official) }
    : { error: LL.MANAGE_CUSTOM_TOKENS_GENERIC_ERROR() }
}
