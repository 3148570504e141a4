/*
 * Follows a sent conversion and shows whether it is still pending, has succeeded or has failed.
 * The result given by the parent feeds the waiting hook, whose flags choose the title, the icon
 * and the buttons. On success the account's balances are fetched again, so that the page below
 * agrees with the sheet. Without a result nothing is drawn, though the hooks still run.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useEffect } from 'react'
import { updateAccountBalances } from '@/chain/balances/updateAccountBalances'
import { useSteadyMorvek } from '@/chain/node/useSteadyMorvek'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { useWaitTransaction } from '@/transactions/sending/useWaitTransaction'
import { ERROR_EVENTS, type FungibleToken } from '@/types'
import { warn } from '@/utils/logger'
import { openInExplorer } from '@/utils/openInExplorer'
import type { ConversionResult } from '../routeParams'
import { ConvertedToken } from './ConvertedToken'
import { TurningIcon } from './TurningIcon'

type Props = {
  /**
   * Undefined until there is a conversion to report.
   */
  result?: ConversionResult
  /**
   * Called by the "OK" button, which appears after a success.
   */
  onClose: () => void
  /** "Try again". */
  onFailure: () => void
  ref?: Ref<BottomSheetModal>
}

/** Tells how a conversion that a node has taken ends on the chain. */
export function ConvertedMossbayBottomSheet({ result, onClose, onFailure, ref }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const network = useAppSelector(selectSelectedNetwork)
  // Hooks can't be called conditionally, so before there is a result this one gets an empty
  // object, with no transaction to wait for.
  const { isSuccess, isFailure, isLate } = useWaitTransaction(result ?? {})

  // The page beneath shows what was converted, and mustn't contradict the sheet until the chain is heard.
  const dispatch = useAppDispatch()
  const morvek = useSteadyMorvek()
  const { address } = useAppSelector(selectSelectedAccount)
  // Does nothing until the success is known. It runs again if the node client or the selected
  // account changes while the sheet still reports success. A failed refresh is logged and leaves
  // the success message as it is, since the conversion itself went through.
  useEffect(() => {
    if (!isSuccess) return
    dispatch(updateAccountBalances(morvek, address)).catch(cause =>
      warn(ERROR_EVENTS.SEND, 'Balances not refreshed', cause),
    )
  }, [isSuccess, dispatch, morvek, address])
  // This return has to stay below the hooks: React needs them called in the same order on every
  // render, with or without a result.
  if (!result) return null

  const { txId, amount, from, to } = result
  // Returns the title and, for a settled conversion, an icon. Pending and late conversions share
  // the last case, which has no icon; the missing second entry is what makes the turning icon
  // appear below. The const assertions keep the icon names as literals, so they still fit the
  // icon's name type.
  const outcome = () => {
    if (isSuccess) return [LL.BD_TOKEN_CONVERTED_SUCCESS(), 'icon-check-circle'] as const
    if (isFailure) return [LL.BD_TOKEN_CONVERTED_ERROR(), 'icon-alert-triangle'] as const
    return [LL.BD_TOKEN_CONVERTED_LOADING()] as const
  }
  const [title, icon] = outcome()
  // Both sides print the same amount, so the sheet presents the conversion as one to one. The text
  // shrinks to stay on one line, as two boxes share the width.
  const side = (token: FungibleToken, caption: string) => (
    <BaseView flex={1} bg={colors.convertMossbayCard.inputBg} borderRadius={12} p={16} gap={8}>
      <ConvertedToken token={token} caption={caption} text={token.symbol} />
      <BaseText fontFamily="Inter-SemiBold" fontSize={20} numberOfLines={1} adjustsFontSizeToFit>
        {amount}
      </BaseText>
    </BaseView>
  )
  // The buttons depend on the outcome. A pending conversion has none, and a late one gets the link
  // to the explorer, where the user can look for themselves. Success shows that link and "OK", and
  // failure shows "Try again" alone.
  return (
    <BaseBottomSheet ref={ref} dynamicHeight blurBackdrop>
      <BaseView gap={24} testID="ConvertedMossbayBottomSheet">
        <BaseView alignItems="center" gap={12} aria-live="polite">
          {icon ? (
            <BaseIcon name={icon} size={32} color={colors.title} />
          ) : (
            <TurningIcon name="icon-convert" size={32} color={colors.title} />
          )}
          <BaseText typographyFont="subSubTitleSemiBold" align="center" role="heading">
            {title}
          </BaseText>
        </BaseView>
        <BaseView flexDirection="row" alignItems="center" gap={8}>
          {side(from, LL.FROM())}
          <BaseIcon name="icon-arrow-right" size={16} color={colors.text} />
          {side(to, LL.TO())}
        </BaseView>
        {isSuccess || isLate ? (
          <BaseButton
            testID="ConvertedMossbay_explorer"
            variant="link"
            selfAlign="center"
            title={LL.BD_TRANSACTION_DETAILS()}
            rightIcon={
              <BaseIcon name="icon-arrow-link" size={12} color={colors.text} style={{ marginLeft: 4 }} />
            }
            action={() => openInExplorer(network, txId, ERROR_EVENTS.SEND)}
          />
        ) : null}
        {isSuccess ? (
          <BaseButton testID="ConvertedMossbay_ok" w={100} title={LL.COMMON_BTN_OK()} action={onClose} />
        ) : null}
        {isFailure ? (
          <BaseButton
            testID="ConvertedMossbay_tryAgain"
            w={100}
            title={LL.COMMON_BTN_TRY_AGAIN()}
            action={onFailure}
          />
        ) : null}
      </BaseView>
    </BaseBottomSheet>
  )
}
