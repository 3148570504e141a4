/*
 * Lays out the account, contact and address components in several variants for the design gallery.
 * The first cards take their accounts from the store and are left out if it has none, while the
 * watched account and the contact are defined here and show in any case.
 */
import { Section } from '@/design/gallery/Section'
import { useAppSelector } from '@/store/hooks'
import { selectAccounts } from '@/store/selectors/accountSelectors'
import { type AccountWithDevice, type Contact, ContactType, DEVICE_TYPE } from '@/types'
import { AccountCard } from '../Accounts/AccountCard'
import { AddressButton } from '../Accounts/AddressButton'
import { ContactCard } from '../Accounts/ContactCard'
import { CopyToClipboardAddress } from '../Accounts/CopyToClipboardAddress'

const address = '0xf077b491b355e64048ce21e3a6fc4751eeea77fa'
/**
 * The long alias shows what the card does with a name that may not fit.
 */
const watched: AccountWithDevice = {
  address,
  rootAddress: address,
  alias: 'A watched account with a long name',
  index: -1,
  visible: true,
  type: DEVICE_TYPE.LOCAL_WATCHED,
}
const contact: Contact = { alias: 'Grandmother', address, type: ContactType.KNOWN }
/**
 * For cards that take a press handler: pressing them here changes nothing.
 */
const nothing = () => undefined

export function AccountSection() {
  // Either one is undefined when the store holds fewer accounts, hence the checks below.
  const [first, second] = useAppSelector(selectAccounts)
  return (
    <Section title="Accounts">
      {first ? <AccountCard account={first} onPress={nothing} selected /> : null}
      {first ? <AccountCard account={first} onPress={nothing} isZemtBalance /> : null}
      {first ? <AccountCard account={first} onPress={nothing} isBalanceVisible={false} /> : null}
      {second ? <AccountCard account={second} /> : null}
      <AccountCard account={watched} onPress={nothing} showSelectAccountIcon />
      <ContactCard contact={contact} onPress={nothing} />
      <ContactCard contact={contact} onPress={nothing} selected />
      <AddressButton address={address} />
      <CopyToClipboardAddress address={address} lenghtBefore={10} lenghtAfter={8} />
    </Section>
  )
}
