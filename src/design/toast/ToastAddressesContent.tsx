/*
 * Draws the address line of a toast: the sender and, when there is a recipient, an arrow and the
 * recipient. Each AddressText looks up its own name and account, and addressLabel decides which of
 * them is shown.
 */
import { useQns } from '@/chain/names/useQns'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import type { ToastOptions } from '@/platform/toast'
import { useAppSelector } from '@/store/hooks'
import { selectAccountByAddress } from '@/store/selectors/accountSelectors'
import { addressLabel } from './addressLabel'

type LabelProps = { address: string; color: string; testID: string }

/**
 * A component of its own because hooks can't be called conditionally: the recipient's lookups run
 * only when this is drawn for it.
 */
function AddressText({ address, color, testID }: LabelProps) {
  const { name } = useQns({ address })
  const account = useAppSelector(state => selectAccountByAddress(state, address))
  // The name stored with the account fills in while the lookup has none, and either of them goes
  // before the alias.
  return (
    <BaseText typographyFont="caption" fontSize={12} color={color} testID={testID}>
      {addressLabel(address, { accountAlias: account?.alias, name: name || account?.qnsName })}
    </BaseText>
  )
}

type Props = {
  addresses: NonNullable<ToastOptions['addresses']>
  /** The colour of the line. */
  styles: string
}

export function ToastAddressesContent({ addresses: { sender, recipient }, styles: color }: Props) {
  return (
    <BaseView flexDirection="row" gap={4} mb={4}>
      <AddressText address={sender} color={color} testID="transactionAccountSender" />
      {recipient ? (
        <>
          <BaseIcon name="icon-arrow-right" size={12} color={color} testID="transactionDirection" />
          <AddressText address={recipient} color={color} testID="transactionAccountRecipient" />
        </>
      ) : null}
    </BaseView>
  )
}
