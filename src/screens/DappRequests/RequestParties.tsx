/*
 * Shows the origin of the asking dApp and, below it, the account that is to sign. A press on the
 * account opens the picker, if there is one and the account isn't fixed. The choice goes to
 * `onSetSelectedAccount`, so it changes the wallet's selected account, not just this request;
 * nothing is kept here, and the parent passes the account to show. The origin is shown without a
 * leading https scheme, whereas another scheme, such as http, stays visible.
 */
import { AccountIcon } from '@/components/Accounts/AccountIcon'
import { useSetSelectedAccount } from '@/components/hooks/useSetSelectedAccount'
import { SelectAccountBottomSheet } from '@/components/Pickers/SelectAccountBottomSheet'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import type { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { AccountWithDevice } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { URIUtils } from '@/utils/URIUtils'

type Props = {
  /** The address of whoever asks. */
  appUrl: string
  /**
   * Shown as given, and marked as the current one in the picker.
   */
  account: AccountWithDevice
  /** With it the user may choose among `accounts`. */
  picker?: ReturnType<typeof useBottomSheetModal>
  /**
   * Has an effect only together with `picker`; without a picker the list is never rendered.
   */
  accounts?: AccountWithDevice[]
  /** The dApp named the account: a press doesn't open the picker. */
  isFixed?: boolean
}

/**
 * One shared array as the default, so a caller who leaves `accounts` out doesn't hand the picker a
 * new list on every render.
 */
const NONE: AccountWithDevice[] = []
/**
 * Used for both icons, which keeps the two lines of text aligned.
 */
const ICON_SIZE = 18

/** Who asks, and who signs: two lines that stay in sight above everything that is asked. */
export function RequestParties({ appUrl, account, picker, accounts = NONE, isFixed = false }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const { onSetSelectedAccount } = useSetSelectedAccount()
  // Decides the button role, the press and the arrow icon together, so the line never looks
  // pressable when it isn't. A picker with `isFixed` false gives true; the same picker with
  // `isFixed` true gives false, as does having no picker.
  const canChange = picker !== undefined && !isFixed
  // Goes into the visible line and into its spoken label, so both name the account in the same
  // form.
  const address = AddressUtils.humanAddress(account.address)
  return (
    <BaseView
      px={16}
      pb={8}
      gap={6}
      style={{ borderBottomWidth: 0.5, borderBottomColor: colors.separator }}
      testID="RequestParties"
    >
      <BaseView flexDirection="row" gap={8}>
        <BaseIcon name="icon-globe" size={ICON_SIZE} color={colors.text} />
        <BaseText
          typographyFont="bodyMedium"
          // The end of a long host name tells whose it is.
          ellipsizeMode="head"
          numberOfLines={1}
          flexShrink={1}
          aria-label={`${LL.CONNECTED_APP_SELECTED_ORIGIN_LABEL()}, ${URIUtils.getBaseURL(appUrl)}`}
          testID="request-asker"
        >
          {URIUtils.getBaseURL(appUrl).replace('https://', '')}
        </BaseText>
      </BaseView>
      <BaseTouchable
        testID="request-account"
        aria-label={`${LL.CONNECTED_APP_SELECTED_ACCOUNT_LABEL()}, ${account.alias}, ${address}`}
        role={canChange ? 'button' : undefined}
        haptics="Light"
        hitSlop={{ top: 4, bottom: 12 }}
        disabled={!canChange}
        action={() => picker?.onOpen()}
        style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}
      >
        <AccountIcon address={account.address} size={ICON_SIZE} />
        <BaseText typographyFont="bodyMedium" numberOfLines={1} flexShrink={1}>
          {account.alias}
        </BaseText>
        <BaseText typographyFont="body" numberOfLines={1} style={{ opacity: 0.7 }}>
          {address}
        </BaseText>
        {canChange ? <BaseIcon name="icon-arrow-left-right" size={14} color={colors.text} /> : null}
      </BaseTouchable>
      {picker ? (
        <SelectAccountBottomSheet
          ref={picker.ref}
          accounts={accounts}
          selectedAccount={account}
          setSelectedAccount={onSetSelectedAccount}
          closeBottomSheet={picker.onClose}
        />
      ) : null}
    </BaseView>
  )
}
