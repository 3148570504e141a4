/*
 * Joins the token store, the dapp list and the language into one lookup record for the activity
 * rows. Two maps are built once per change of their sources, so a row finds a token or a dapp name
 * without searching the lists.
 */
import { useMemo } from 'react'
import { useMossbayDaoDapps } from '@/chain/dao/useMossbayDaoDapps'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectAllTokens } from '@/store/selectors/tokenSelectors'
import type { RowContext } from './activityRow'

/** Stays the same record until the language or the tokens change, so that drawn rows stand still. */
export function useRowContext(): RowContext {
  const { LL } = useI18nContext()
  const { formatLocale: locale } = useFormatFiat()
  const tokens = useAppSelector(selectAllTokens)
  const { data: daoApps } = useMossbayDaoDapps()
  return useMemo(() => {
    // Keys are lower-cased here and again at lookup, so '0xAB' finds what was stored as '0xab'.
    // Until the dapps have arrived the map is empty.
    const daoNames = new Map(daoApps?.map(({ id, name }) => [id.toLowerCase(), name]))
    const byAddress = new Map(tokens.map(token => [token.address.toLowerCase(), token]))
    return {
      LL,
      locale,
      findToken: address => byAddress.get(address?.toLowerCase() ?? ''),
      findDaoApp: id => daoNames.get(id?.toLowerCase() ?? ''),
    }
  }, [LL, locale, tokens, daoApps])
}
