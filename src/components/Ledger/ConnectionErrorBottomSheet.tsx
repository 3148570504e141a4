/*
 * Turns a Ledger error code into a sheet with a heading, an explanation, an animation and
 * sometimes a retry button. The code drives `useSheetWhile` directly, while the content is looked
 * up from `shown`, the last code that was set. Until a first code arrives `shown` is undefined and
 * the sheet has no content.
 */
import { useState } from 'react'
import { ActivityIndicator } from 'react-native'
import BlePairingDark from '@/Assets/Lottie/BlePairingDark.json'
import EnterPinCodeDark from '@/Assets/Lottie/EnterPinCodeDark.json'
import OpenAppDark from '@/Assets/Lottie/OpenAppDark.json'
import ValidateDark from '@/Assets/Lottie/ValidateDark.json'
import { Animation } from '@/design/components/Animation'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useSheetWhile } from '@/design/hooks/useSheetWhile'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { LEDGER_ERROR_CODES as CODES } from '@/ledger/LEDGER_ERROR_CODES'

/**
 * Shared by two codes, as the same step on the device answers both.
 */
const UNLOCK = {
  text: 'WALLET_LEDGER_ERROR_UNLOCK_LEDGER',
  animation: EnterPinCodeDark,
  canRetry: true,
} as const
/**
 * Used as it is for a wrong root account and a rejection, so neither offers a retry. The entry for
 * `CODES.UNKNOWN` copies it and turns `canRetry` on; there the order counts, because the later
 * property wins.
 */
const UNKNOWN = { text: 'WALLET_LEDGER_ERROR_UNKNOWN', animation: BlePairingDark, canRetry: false } as const

/**
 * `shown` indexes this directly, so a new code needs an entry here. `as const` keeps the texts as
 * literal keys, which lets the compiler check them against the translations.
 */
const contents = {
  [CODES.DEVICE_NOT_FOUND]: UNLOCK,
  [CODES.OFF_OR_LOCKED]: UNLOCK,
  [CODES.NO_QSK_APP]: { text: 'WALLET_LEDGER_ERROR_OPEN_APP', animation: OpenAppDark, canRetry: false },
  [CODES.CONNECTING]: { text: 'WALLET_LEDGER_ERROR_CONNECTING', animation: OpenAppDark, canRetry: false },
  [CODES.WAITING_SIGNATURE]: {
    text: 'WALLET_LEDGER_ERROR_VALIDATE_SIGNATURE',
    animation: ValidateDark,
    canRetry: false,
  },
  [CODES.CONTRACT_AND_CLAUSES_DISABLED]: {
    text: 'WALLET_LEDGER_ERROR_CLAUSES_AND_CONTRACT_DATA_DISABLED',
    animation: OpenAppDark,
    canRetry: true,
  },
  [CODES.CONTRACT_DISABLED]: {
    text: 'WALLET_LEDGER_ERROR_CONTRACT_DATA_DISABLED',
    animation: OpenAppDark,
    canRetry: true,
  },
  [CODES.CLAUSES_DISABLED]: {
    text: 'WALLET_LEDGER_ERROR_CLAUSES_DISABLED',
    animation: OpenAppDark,
    canRetry: true,
  },
  [CODES.UNKNOWN]: { ...UNKNOWN, canRetry: true },
  [CODES.WRONG_ROOT_ACCOUNT]: UNKNOWN,
  [CODES.USER_REJECTED]: UNKNOWN,
} as const

/**
 * Without `onRetry` no button appears, even for a code whose entry has `canRetry`.
 */
type Props = { error: CODES | undefined; onRetry?: () => void }

/** Tells what the device needs. It is open while there is something to tell; dismissed, until that changes. */
export function ConnectionErrorBottomSheet({ error, onRetry }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const sheet = useSheetWhile(error)
  // Its text stays while it closes.
  const [shown, setShown] = useState(error)
  // An error that becomes undefined is passed over here, so `shown` keeps the last code. A new
  // code replaces it within the same render pass.
  if (error && error !== shown) setShown(error)

  // Each `text` names two translations: `WALLET_LEDGER_ERROR_CONNECTING` is the heading and
  // `WALLET_LEDGER_ERROR_CONNECTING_DESC` the explanation under it.
  const content = shown && contents[shown]
  return (
    <BaseBottomSheet {...sheet} dynamicHeight>
      {content ? (
        <BaseView gap={16} testID={`ledger-error-${shown}`}>
          <BaseView flexDirection="row" alignItems="center" gap={12}>
            <BaseText typographyFont="subTitleBold" role="heading" flexShrink={1}>
              {LL[content.text]()}
            </BaseText>
            <ActivityIndicator size="small" color={colors.button} />
          </BaseView>
          <BaseText typographyFont="body">{LL[`${content.text}_DESC`]()}</BaseText>
          <Animation source={content.animation} style={{ width: '100%', height: 100 }} />
          {content.canRetry && onRetry ? (
            <BaseButton testID="ledger-error-retry" w={100} title={LL.BTN_RETRY()} action={onRetry} />
          ) : null}
        </BaseView>
      ) : null}
    </BaseBottomSheet>
  )
}
