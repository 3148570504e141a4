/*
 * Shows one side of a swap and offers to add its token if the wallet doesn't list it. Three things
 * are decided separately: the logo needs an icon, the texts need a token record, and the add
 * button depends on the address alone. A token can therefore show its symbol and amount and still
 * have the button. Pressing it only reports the address to the caller.
 */
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectVisibleCustomTokens } from '@/store/selectors/balanceSelectors'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import type { FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { FiatBalance } from '../Fiat/FiatBalance'
import { SWAP_SIDE } from './swapSide'
import { TokenImage } from './TokenImage'

type Props = {
  /**
   * Also part of the test ids, as in "swap-PAID" and "swap-PAID-add".
   */
  provenance: SWAP_SIDE
  /**
   * Used for every comparison and handed to onAddCustomToken; the short form is only for display.
   */
  addressFull: string
  addressShort: string
  /**
   * Without it the short address stands in for the symbol, amount and worth. With a record that
   * lacks an icon, only the logo gives way to a question mark.
   */
  token?: FungibleToken
  amount?: string
  /**
   * When missing or empty, the worth is left out along with its "≈" sign.
   */
  fiatValue?: string
  onAddCustomToken: (address: string) => void
}

/** What was paid or received in a swap. */
export function TokenBox(props: Props) {
  const { provenance, addressFull, addressShort, token, amount, fiatValue, onAddCustomToken } = props
  const official = useAppSelector(selectOfficialTokens)
  const custom = useAppSelector(selectVisibleCustomTokens)
  // Matched by address and not by symbol, as different tokens can share a symbol. Only visible
  // custom tokens are in the list, so one that is absent from that selection and not official gets
  // the add button.
  const isListed = [...official, ...custom].some(({ address }) =>
    AddressUtils.compareAddresses(address, addressFull),
  )
  const { shadows } = useTheme()
  const { LL } = useI18nContext()
  return (
    <BaseView p={16} gap={12} testID={`swap-${provenance}`}>
      <BaseText typographyFont="buttonPrimary">
        {provenance === SWAP_SIDE.PAID ? LL.PAID() : LL.RECEIVED()}
      </BaseText>
      <BaseView flexDirection="row" gap={12}>
        <BaseView style={shadows.card}>
          {token?.icon ? (
            <TokenImage
              icon={token.icon}
              symbol={token.symbol}
              iconSize={30}
              isOskaneToken={AddressUtils.isOskaneToken(addressFull)}
            />
          ) : (
            <BaseIcon name="icon-help-circle" size={22} color={COLORS.DARK_PURPLE} bg={COLORS.WHITE} />
          )}
        </BaseView>
        {token ? (
          <BaseView flexShrink={1}>
            <BaseText typographyFont="subSubTitle" numberOfLines={1}>
              {token.symbol}
            </BaseText>
            <BaseView flexDirection="row" pt={3} gap={4}>
              <BaseText typographyFont="captionBold">{amount}</BaseText>
              {fiatValue ? (
                <FiatBalance typographyFont="captionRegular" balances={[fiatValue]} prefix="≈ " />
              ) : null}
            </BaseView>
          </BaseView>
        ) : (
          <BaseText typographyFont="button">{addressShort}</BaseText>
        )}
        {isListed ? null : (
          <BaseIcon
            name="icon-plus"
            size={20}
            color={COLORS.DARK_PURPLE}
            bg={COLORS.LIME_GREEN}
            haptics="Light"
            aria-label={LL.MANAGE_CUSTOM_TOKENS_ADD_TOKEN_TITLE()}
            action={() => onAddCustomToken(addressFull)}
            testID={`swap-${provenance}-add`}
          />
        )}
      </BaseView>
    </BaseView>
  )
}
