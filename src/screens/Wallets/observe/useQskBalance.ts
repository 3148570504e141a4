/*
 * Reads the QSK balance of one address on the selected network and formats it for the user's
 * locale. The query key holds the genesis id and the lowercased address, so switching networks
 * reads anew, while two spellings of an address share one entry.
 */
import { useQuery } from '@tanstack/react-query'
import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { useMorvek } from '@/chain/node/LinkraContextProvider'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { QSK } from '@/constants/tokens'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'

/** Of an address that the wallet doesn't hold, in whole coins. Nothing until it was read. */
export function useQskBalance(address: string | undefined): string | undefined {
  const client = useMorvek()
  const network = useAppSelector(selectSelectedNetwork)
  const { formatLocale } = useFormatFiat()
  const { data } = useQuery({
    queryKey: ['QskBalance', network.genesis.id, address?.toLowerCase()],
    // A missing balance becomes null, since a query function may not return undefined.
    queryFn: async () =>
      (await BalanceUtils.getBalanceFromBlockchain(QSK.address, address ?? '', network, client))?.balance ??
      null,
    enabled: address !== undefined,
    gcTime: 0,
  })
  // Loose equality catches both null and undefined, yet lets a balance of zero through.
  return data == null ? undefined : BalanceUtils.getTokenUnitBalance(data, QSK.decimals, 2, formatLocale)
}
