/*
 * Invites the selected account to claim a username, and draws nothing if that account has already
 * tried or its address isn't among the unclaimed ones. A press on the button records the attempt
 * in the store and opens the claim screen.
 */
import { useNavigation } from '@react-navigation/native'
import { useClaimableUsernames } from '@/chain/names/useClaimableUsernames'
import { ActionBanner } from '@/components/Notices/ActionBanner'
import { Routes } from '@/constants/routes'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext, WrapTranslation } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { onAccountAttemptClaim } from '@/store/slices/accountSlice'

/** Invites once for each account. */
export function ClaimUsernameBanner() {
  const { LL, locale, toLower } = useI18nContext()
  const { navigate } = useNavigation()
  const dispatch = useAppDispatch()
  const { address, hasAttemptedClaim } = useAppSelector(selectSelectedAccount)
  const { unclaimedAddresses } = useClaimableUsernames()
  // Stands after the hooks, since React needs the same hooks in the same order on each render.
  if (hasAttemptedClaim || !unclaimedAddresses.includes(address)) return null

  // German nouns keep their capital within a sentence.
  const username = locale === 'de' ? LL.COMMON_USERNAME() : toLower(LL.COMMON_USERNAME())
  // The attempt is recorded on the press, not on success, so leaving the claim screen without a
  // name counts as an attempt too.
  const claim = () => {
    dispatch(onAccountAttemptClaim({ address }))
    navigate(Routes.CLAIM_USERNAME)
  }
  return (
    <ActionBanner actionText={LL.BTN_CLAIM()} actionTestID="claimUsernameBtn" onPress={claim}>
      <BaseText typographyFont="captionRegular">
        <WrapTranslation
          message={LL.BANNER_TITLE_CLAIM_USERNAME()}
          renderComponent={() => <BaseText typographyFont="captionSemiBold">{username}</BaseText>}
        />
      </BaseText>
    </ActionBanner>
  )
}
