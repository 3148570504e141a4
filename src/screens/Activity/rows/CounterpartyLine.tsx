import { useQns } from '@/chain/names/useQns'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { AddressUtils } from '@/utils/AddressUtils'
import type { Counterparty } from './activityRow'

function Name({ children }: { children: string }) {
  const { colors } = useTheme()
  return (
    <BaseText
      typographyFont="bodyMedium"
      color={colors.activityCard.subtitleBold}
      numberOfLines={1}
      flexShrink={1}
    >
      {children}
    </BaseText>
  )
}

function AddressName({ address }: { address: string }) {
  const { name } = useQns({ address })
  return <Name>{name || (address && AddressUtils.humanAddress(address))}</Name>
}

export function CounterpartyLine(counterparty: Counterparty) {
  const { colors } = useTheme()
  const { toLower } = useI18nContext()
  return (
    <BaseView flexDirection="row" gap={4}>
      <BaseText typographyFont="body" color={colors.activityCard.subtitleLight}>
        {toLower(counterparty.label)}
      </BaseText>
      {'address' in counterparty ? (
        <AddressName address={counterparty.address} />
      ) : (
        <Name>{counterparty.name}</Name>
      )}
    </BaseView>
  )
}
