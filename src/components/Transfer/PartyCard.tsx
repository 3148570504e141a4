/*
 * Draws one side of a transfer: the icon of the address, a name if there is one, badges and the
 * address line. Names from two sources are kept apart. An alias from the contacts or own accounts
 * gets a line of its own, whereas a name found by `useQns` goes into the making of the address
 * line. Only the alias decides about the button for adding a contact, so a party with just a QNS
 * name can still be saved.
 */
import { useQns } from '@/chain/names/useQns'
import { GlyphonAddressIcon } from '@/components/Accounts/GlyphonAddressIcon'
import { LedgerBadge } from '@/components/Accounts/LedgerBadge'
import { WatchedAccountBadge } from '@/components/Accounts/WatchedAccountBadge'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectVisibleAccounts } from '@/store/selectors/accountSelectors'
import { selectContacts } from '@/store/selectors/contactSelectors'
import { DEVICE_TYPE } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import { partyName } from './partyName'

type Props = {
  /**
   * Picks the heading and goes into the test IDs as it stands.
   */
  provenance: 'FROM' | 'TO'
  address: string
  /**
   * Set by the parent: in the list of recipients a card has to be as wide as a page.
   */
  width: number
  /**
   * Without it there is no button, even for a party without a name.
   */
  onAddContactPress?: (address: string) => void
  /** Only the whole address tells two apart that were made to look alike. */
  isWhole?: boolean
}

/** The sender or one recipient, by the best name that the wallet knows. */
export function PartyCard({ provenance, address, width, onAddContactPress, isWhole = false }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const contacts = useAppSelector(selectContacts)
  const accounts = useAppSelector(selectVisibleAccounts)
  // Undefined when the address is none of the visible accounts, so what reads it below has to cope
  // with that.
  const own = accounts.find(account => AddressUtils.compareAddresses(account.address, address))
  // The badge of a watched account is for recipients only; the Ledger one can show on either side.
  const isObserved = provenance === 'TO' && AccountUtils.isObservedAccount(own)
  const { name: qnsName } = useQns({ address })
  // Contacts come first: an own account called "Savings" that is also saved as the contact "Ada"
  // shows as "Ada".
  const name = partyName(address, contacts, accounts)
  // Cut short, the address keeps a piece of 4 at the start and one of 6 at the end. With `isWhole`
  // it isn't cut, and the text below may take two lines.
  const nameOrAddress = AddressUtils.showAddressOrName(
    address,
    { name: qnsName, address },
    { ellipsed: !isWhole, lengthBefore: 4, lengthAfter: 6 },
  )
  return (
    <BaseView p={16} gap={12} style={{ width }} testID={`TransferCard_${provenance}`}>
      <BaseText typographyFont="buttonPrimary">{provenance === 'FROM' ? LL.FROM() : LL.TO()}</BaseText>
      <BaseView flexDirection="row" gap={12}>
        <GlyphonAddressIcon address={address} size={40} />
        <BaseView flex={1} gap={2}>
          {name ? (
            <BaseText typographyFont="subSubTitle" numberOfLines={1}>
              {name}
            </BaseText>
          ) : null}
          <BaseView flexDirection="row" alignItems="center">
            {isObserved ? <WatchedAccountBadge mr={8} /> : null}
            {own?.device?.type === DEVICE_TYPE.LEDGER ? <LedgerBadge mr={8} /> : null}
            <BaseText
              typographyFont={name ? 'captionRegular' : 'button'}
              numberOfLines={isWhole ? 2 : 1}
              flexShrink={1}
              testID={`TransferCard_${provenance}_address`}
            >
              {nameOrAddress}
            </BaseText>
          </BaseView>
        </BaseView>
        {!name && onAddContactPress ? (
          <BaseIcon
            name="icon-user-plus"
            size={20}
            haptics="Light"
            bg={colors.button}
            color={colors.background}
            testID="TransferCard_addContact"
            aria-label={LL.BTN_CREATE_CONTACT()}
            action={() => onAddContactPress(address)}
          />
        ) : null}
      </BaseView>
    </BaseView>
  )
}
