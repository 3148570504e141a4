/*
 * Lets the user pick one of the given accounts to pay the fee. The pick lives in local state and
 * reaches setSelectedDelegationAccount only through the onApply handed to renderButtonBar, so
 * tapping a card changes nothing outside the panel. Up to three accounts are drawn as plain cards,
 * more as a scrolling list, and none as a notice.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet'
import { type ReactNode, useState } from 'react'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { AccountWithDevice } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import type { ButtonBarOptions } from './ButtonBarOptions'
import { DelegateAccountCardRadio } from './DelegateAccountCardRadio'
import { Option } from './Option'

type Props = {
  selectedDelegationAccount?: AccountWithDevice
  setSelectedDelegationAccount: (account: AccountWithDevice) => void
  accounts: AccountWithDevice[]
  renderButtonBar: (options: ButtonBarOptions) => ReactNode
}

const MOST_WITHOUT_LIST = 3

/** Whether the accounts scroll by themselves, in a sheet of fixed height. */
export const needsList = (accounts: readonly AccountWithDevice[]): boolean =>
  accounts.length > MOST_WITHOUT_LIST

/**
 * Declared outside the component so that the list gets the same separator type on every render and
 * needn't remount it. The list is a single child of Option, whose own gap therefore can't space
 * the cards.
 */
const Gap = () => <BaseSpacer height={8} />

export function AccountOption({
  selectedDelegationAccount: inForce,
  setSelectedDelegationAccount,
  accounts,
  renderButtonBar,
}: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const [picked, setPicked] = useState(inForce)
  // Without a pick onApply is undefined, which disables the apply button. Cancelling has to set
  // the pick back by hand, because useState reads inForce only on the first render.
  const buttons = renderButtonBar({
    onCancel: () => setPicked(inForce),
    onApply: picked && (() => setSelectedDelegationAccount(picked)),
  })
  if (accounts.length === 0) {
    return (
      <>
        <Option style={{ alignItems: 'center' }}>
          <BaseIcon name="icon-info" size={32} color={colors.editSpeedBs.subtitle} />
          <BaseText typographyFont="body" align="center" color={colors.editSpeedBs.subtitle}>
            {LL.NO_ACCOUNTS_ZEMT()}
          </BaseText>
        </Option>
        {buttons}
      </>
    )
  }
  const renderCard = (account: AccountWithDevice) => (
    <DelegateAccountCardRadio
      key={account.address}
      testID="DELEGATE_ACCOUNT_CARD_RADIO"
      account={account}
      selected={AddressUtils.compareAddresses(account.address, picked?.address)}
      onPress={setPicked}
    />
  )
  // The sheet asks needsList too and sets a fixed height by the same threshold; flex: 1 relies on
  // that height.
  const hasList = needsList(accounts)
  return (
    <>
      <Option label={LL.DELEGATE_ACCOUNT()} style={hasList && { flex: 1 }}>
        {hasList ? (
          <BottomSheetFlatList
            data={accounts}
            keyExtractor={({ address }: AccountWithDevice) => address}
            ItemSeparatorComponent={Gap}
            renderItem={({ item }: { item: AccountWithDevice }) => renderCard(item)}
          />
        ) : (
          accounts.map(renderCard)
        )}
      </Option>
      {buttons}
    </>
  )
}
