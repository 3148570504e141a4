/*
 * Lists the wallets whose phrases the controller has read, opens one in a sheet on a tap, and
 * starts the upgrade from the footer. The phrases belong to the controller; this screen holds just
 * the selected wallet. Leaving the screen clears the controller's phrases and held PIN, so coming
 * back means reading them again.
 */
import { useEffect, useRef, useState } from 'react'
import { AccountIcon } from '@/components/Accounts/AccountIcon'
import { Layout } from '@/components/Layout/Layout'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import type { OldLocalWallet } from '@/security/upgrade/MigrationToSecurity_v2'
import { AddressUtils } from '@/utils/AddressUtils'
import { MnemonicModalSheetStandalone } from './MnemonicModalSheetStandalone'
import { useUpgrade } from './useUpgrade'

/** Shows the phrases before the upgrade. */
export function MnemonicBackup() {
  const { LL } = useI18nContext()
  // While the PIN is held by the controller, start('upgrade') goes ahead without asking for it a
  // second time.
  const { wallets, isBusy, start, forgetPhrases } = useUpgrade()
  const [selected, setSelected] = useState<OldLocalWallet>()
  const sheet = useBottomSheetModal()

  // Keeps the function of the first render. That one stays valid, since it touches nothing but a
  // ref and a state setter.
  const forget = useRef(forgetPhrases)
  // The empty list makes the cleanup run at unmount. With forgetPhrases as a dependency it would
  // run after every render that brought a new function, and empty the list while it is being read.
  useEffect(() => () => forget.current(), [])

  // The selection is set along with the opening, so that the sheet has a wallet to show.
  const select = (wallet: OldLocalWallet) => {
    setSelected(wallet)
    sheet.onOpen()
  }
  return (
    <>
      <Layout
        safeAreaTestID="MnemonicBackup"
        title={LL.SB_BACKUP_MNEMONIC()}
        body={
          <BaseView gap={16}>
            {wallets.map(wallet => (
              <ListMnemonicCard key={wallet.rootAddress} wallet={wallet} onSelected={select} />
            ))}
          </BaseView>
        }
        footer={
          <BaseButton
            testID="backup-upgrade-now"
            w={100}
            title={LL.SECURITY_UPGRADE_BTN()}
            isLoading={isBusy}
            action={() => start('upgrade')}
          />
        }
      />
      <MnemonicModalSheetStandalone ref={sheet.ref} selectedWallet={selected} />
    </>
  )
}

type CardProps = { wallet: OldLocalWallet; onSelected: (wallet: OldLocalWallet) => void }

/**
 * One row per wallet. The row passes the whole wallet back, phrase included, so the screen needs
 * no lookup by address.
 */
function ListMnemonicCard({ wallet, onSelected }: CardProps) {
  const { LL } = useI18nContext()
  return (
    <BaseTouchableBox
      testID={`old-wallet-${wallet.alias}`}
      haptics="Light"
      action={() => onSelected(wallet)}
      innerContainerStyle={{ gap: 12 }}
    >
      <AccountIcon address={wallet.rootAddress} />
      <BaseView flex={1}>
        <BaseText typographyFont="bodyBold" numberOfLines={1}>
          {wallet.alias}
        </BaseText>
        <BaseText typographyFont="captionRegular">{AddressUtils.humanAddress(wallet.rootAddress)}</BaseText>
      </BaseView>
      <BaseView alignItems="flex-end">
        <BaseText typographyFont="bodyBold">{LL.TYPE()}</BaseText>
        <BaseText typographyFont="captionRegular">Mnemonic</BaseText>
      </BaseView>
    </BaseTouchableBox>
  )
}
