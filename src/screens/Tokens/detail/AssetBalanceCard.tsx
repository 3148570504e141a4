/*
 * Shows the balance of one token with the actions that suit it. If the parent passes a ref to the
 * conversion sheet, the card made for those tokens is used; otherwise the local card sorts the
 * token as the coin, a bridged token or any other, and picks its buttons from that.
 */
import { DisabledBuySwapIosBottomSheet } from '@/components/Sheets/DisabledBuySwapIosBottomSheet'
import { QSK } from '@/constants/tokens'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import type { BottomSheetRef } from '@/design/hooks/useBottomSheetRef'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { AddressUtils } from '@/utils/AddressUtils'
import { ActionsButtonGroup } from './ActionsButtonGroup'
import { MoreActions } from './MoreActions'
import { MzdBalanceCard } from './MzdBalanceCard'
import { PricedBalanceArea } from './PricedBalanceArea'
import { type ActionName, type TokenActionProps, useTokenActions } from './useTokenActions'

/**
 * The presence of the sheet's ref is what selects the conversion card.
 */
type Props = TokenActionProps & { isBalanceVisible: boolean; convertR3apBottomSheetRef?: BottomSheetRef }

/**
 * The order here is the order of the buttons. The satisfies check rejects unknown action names
 * while keeping the three keys exact.
 */
const ROWS = {
  coin: ['send', 'receive', 'buy'],
  bridged: ['send', 'swap', 'receive'],
  other: ['send', 'swap', 'buy'],
} satisfies Record<string, ActionName[]>

/** What the account holds of a token, and what it can do with it. */
export function AssetBalanceCard({ convertR3apBottomSheetRef, ...props }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // Takes out the two props that the conversion card isn't given; the rest is passed on as it is.
  const { token: _, foundToken: __, ...shared } = props
  return (
    <BaseView w={100} gap={12} testID="AssetBalanceCard">
      <BaseText typographyFont="bodySemiBold" role="heading">
        {LL.BD_YOUR_BALANCE()}
      </BaseText>
      <BaseView w={100} gap={16} p={16} borderRadius={12} bg={colors.card}>
        {convertR3apBottomSheetRef ? (
          <MzdBalanceCard {...shared} convertR3apBottomSheetRef={convertR3apBottomSheetRef} />
        ) : (
          <TokenBalanceCard {...props} />
        )}
      </BaseView>
    </BaseView>
  )
}

function TokenBalanceCard({ isBalanceVisible, ...props }: Omit<Props, 'convertR3apBottomSheetRef'>) {
  const { token } = props
  const { ref, onOpen, onClose } = useBottomSheetModal()
  // The actions receive onOpen, so they can bring up the sheet rendered at the end of this
  // component.
  const actionsOf = useTokenActions(props, onOpen)
  const isCoin = AddressUtils.compareAddresses(token.address, QSK.address)
  const isBridged = token.crossChainProvider !== undefined
  // The coin is tested first, so it would keep its own row even with a bridge provider set.
  const row = actionsOf(isCoin ? ROWS.coin : isBridged ? ROWS.bridged : ROWS.other, 16)
  // The coin gets its row along with a longer list of six actions. Other tokens get the row alone:
  // a bridged one shows send, swap and receive at widths that follow their content, while the rest
  // share the row equally. The isQsk prop stands for that equal sharing here, not for the token
  // itself.
  return (
    <>
      <PricedBalanceArea token={token} isBalanceVisible={isBalanceVisible} />
      {isCoin ? (
        <MoreActions row={row} actions={actionsOf(['buy', 'send', 'swap', 'receive', 'sell', 'stake'], 18)} />
      ) : (
        <ActionsButtonGroup actions={row} isQsk={!isBridged} />
      )}
      <DisabledBuySwapIosBottomSheet ref={ref} onConfirm={onClose} />
    </>
  )
}
