/*
 * Lists the accounts of the chosen Ledger and lets the user mark which ones to import. The
 * connection, the accounts, the marks and the import itself live in useLedgerImport; this screen
 * draws them and passes presses back. Accounts are known by their position in the list, both for
 * the marks and for toggle. The PIN modal, the identity prompt and the connection error sheet are
 * always mounted and react to the state of the hook.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { Layout } from '@/components/Layout/Layout'
import { ConnectionErrorBottomSheet } from '@/components/Ledger/ConnectionErrorBottomSheet'
import { CreatePasswordModal } from '@/components/Security/CreatePasswordModal'
import { IdentityPrompt } from '@/components/Security/IdentityPrompt'
import type { Routes } from '@/constants/routes'
import { QSK } from '@/constants/tokens'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { LedgerAccount } from '@/ledger/LedgerUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { tokenText } from '@/utils/tokenText'
import type { WalletsRouteParams } from '../routeParams'
import { ChoiceBox } from './ChoiceBox'
import { useLedgerImport } from './useLedgerImport'

/**
 * index counts from 0 and serves as the position in the list; the label adds 1, so index 0 reads
 * as account 1.
 */
type RowProps = { account: LedgerAccount; index: number; isChosen: boolean; onPress: () => void }

function LedgerAccountRow({ account, index, isChosen, onPress }: RowProps) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { formatLocale } = useFormatFiat()
  // Stays undefined while the account has no balance. The filter further down then drops it, and
  // the row shows the symbol alone instead of a misleading zero. With a balance, the raw amount is
  // scaled by the token's decimals before it is formatted.
  const amount =
    account.balance && tokenText(BigNutils(account.balance.balance).toHuman(QSK.decimals), 2, formatLocale)
  return (
    <ChoiceBox testID={`ledger-account-${index}`} isSelected={isChosen} onPress={onPress}>
      <BaseView flex={1} gap={4}>
        <BaseText typographyFont="subSubTitleMedium">
          {LL.WALLET_LABEL_ACCOUNT()} {index + 1}
        </BaseText>
        <BaseText typographyFont="captionRegular" color={colors.subtitle}>
          {AddressUtils.humanAddress(account.address)}
        </BaseText>
      </BaseView>
      <BaseText typographyFont="captionMedium">{[amount, QSK.symbol].filter(Boolean).join(' ')}</BaseText>
    </ChoiceBox>
  )
}

/** Last step of an import: which accounts. */
export function SelectLedgerAccounts() {
  // Comes from the settings screen, which passes on the device that was selected in the first
  // step.
  const { device } =
    useRoute<RouteProp<WalletsRouteParams, typeof Routes.IMPORT_HW_LEDGER_SELECT_ACCOUNTS>>().params
  const { LL } = useI18nContext()
  // chosen holds positions in accounts, not addresses: [0, 2] marks the first and third rows. The
  // import button stays disabled while it is empty, and shows as loading until state.isConnected
  // is true. What isn't named here, such as errorCode, is found in state.
  const { accounts, chosen, toggle, submit, onPinChosen, creation, identity, ...state } =
    useLedgerImport(device)
  return (
    <Layout
      safeAreaTestID="SelectLedgerAccounts"
      title={LL.WALLET_LEDGER_SELECT_DEVICE_TITLE()}
      fixedHeader={
        <BaseView gap={16} pb={16}>
          <BaseText typographyFont="body">{LL.WALLET_LEDGER_SELECT_DEVICE_SB()}</BaseText>
          <BaseButton
            testID="ledger-import-accounts"
            w={100}
            title={LL.COMMON_LBL_IMPORT()}
            isLoading={!state.isConnected}
            disabled={chosen.length === 0}
            action={submit}
          />
        </BaseView>
      }
      body={
        <BaseView gap={16}>
          {accounts.map((account, index) => (
            <LedgerAccountRow
              key={account.address}
              account={account}
              index={index}
              isChosen={chosen.includes(index)}
              onPress={() => toggle(index)}
            />
          ))}
          <ConnectionErrorBottomSheet error={state.errorCode} />
          <CreatePasswordModal isOpen={creation.isOpen} onClose={creation.onClose} onSuccess={onPinChosen} />
          <IdentityPrompt check={identity} />
        </BaseView>
      }
    />
  )
}
