/*
 * Writes the other side of an entry on one line, as a label in lower case and a name. An address
 * is looked up first, while a plain name is shown as it is.
 */
import { Text } from 'react-native'
import { useQns } from '@/chain/names/useQns'
import { useI18nContext } from '@/i18n'
import { AddressUtils } from '@/utils/AddressUtils'
import type { Counterparty } from './activityRow'
import type { RowStyles } from './useRowStyles'

/**
 * A component of its own, so that the lookup runs only for a counterparty with an address. Without
 * a name it shows the shortened address, and an empty address stays empty.
 */
function AddressName({ address }: { address: string }) {
  const { name } = useQns({ address })
  return name || (address && AddressUtils.humanAddress(address))
}

type Props = { counterparty: Counterparty; styles: RowStyles }

export function CounterpartyLine({ counterparty, styles }: Props) {
  const { toLower } = useI18nContext()
  return (
    <Text style={styles.label} numberOfLines={1}>
      {`${toLower(counterparty.label)} `}
      <Text style={styles.name}>
        {'address' in counterparty ? <AddressName address={counterparty.address} /> : counterparty.name}
      </Text>
    </Text>
  )
}
