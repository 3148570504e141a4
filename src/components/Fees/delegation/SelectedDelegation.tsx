/*
 * Shows on one row who pays the fee, with a button that opens the choice of delegator. The payer's
 * text is derived on each render from the props and a name lookup; nothing is stored here. The
 * button works only while the fee token is ZEMT.
 */
import Animated, { LinearTransition } from 'react-native-reanimated'
import { useQns } from '@/chain/names/useQns'
import { ZEMT } from '@/constants/tokens'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { DelegationChoice } from '@/transactions/delegation/DelegationChoice'
import { AddressUtils } from '@/utils/AddressUtils'
import { sponsorLabel } from './sponsorLabel'

type Props = Pick<DelegationChoice, 'selectedDelegationAccount' | 'selectedDelegationUrl'> & {
  onDelegateClicked: () => void
  /** Symbol of the fee token. */
  delegationToken: string
}

export function SelectedDelegation({
  selectedDelegationAccount: account,
  selectedDelegationUrl: url,
  onDelegateClicked,
  delegationToken,
}: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // Hooks must run on every render, so the lookup is called even when there is no account and the
  // address is undefined.
  const { name } = useQns({ address: account?.address })
  // An account goes before a URL, and without either the text says that there is no delegation.
  // The || makes an empty name fall back to the address just as a missing one does. A URL is cut
  // to host and path, so pay.example/by/me?key=1 behind its scheme reads pay.example/by/me.
  const payer = account
    ? name || AddressUtils.humanAddress(account.address)
    : url
      ? sponsorLabel(url)
      : LL.DELEGATION_NO_FEE()
  return (
    <Animated.View layout={LinearTransition}>
      <BaseView flexDirection="row" justifyContent="space-between" gap={12}>
        <BaseView gap={4} flexShrink={1}>
          <BaseText typographyFont="captionMedium" color={colors.subtitle}>
            {LL.DELEGATION_FEE()}
          </BaseText>
          <BaseText
            typographyFont="bodySemiBold"
            numberOfLines={1}
            ellipsizeMode="middle"
            testID="SELECTED_DELEGATION"
          >
            {payer}
          </BaseText>
        </BaseView>
        <BaseButton
          testID="DELEGATE_OPEN"
          size="md"
          px={12}
          haptics="Light"
          typographyFont="captionSemiBold"
          title={LL.DELEGATE()}
          action={onDelegateClicked}
          // A fee in another token has its own delegator.
          disabled={delegationToken !== ZEMT.symbol}
        />
      </BaseView>
    </Animated.View>
  )
}
