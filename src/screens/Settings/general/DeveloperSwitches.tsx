/*
 * Draws two switches, one for Sentry tracking and one for hiding tokens without a balance. Each
 * reads its value through a selector and writes a change back with a dispatch, so the position of
 * a switch comes from the store and no copy is held here.
 */
import { EnableFeature } from '@/components/Inputs/EnableFeature'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import {
  selectHideTokensWithNoBalance,
  selectSentryTrackingEnabled,
} from '@/store/selectors/preferenceSelectors'
import { setHideTokensWithNoBalance, setSentryTrackingEnabled } from '@/store/slices/userPreferencesSlice'

export function DeveloperSwitches() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  // The fragment adds no view of its own, so both switches are laid out by the parent and take its
  // gap.
  return (
    <>
      <EnableFeature
        testID="help-improve"
        title={LL.BD_HELP_IMPROVE()}
        subtitle={LL.BD_HELP_IMPROVE_DISCLAIMER()}
        value={useAppSelector(selectSentryTrackingEnabled)}
        onValueChange={value => {
          dispatch(setSentryTrackingEnabled(value))
        }}
      />
      <EnableFeature
        testID="hide-tokens"
        title={LL.BD_HIDE_TOKENS()}
        subtitle={LL.BD_HIDE_TOKENS_DISCLAIMER()}
        value={useAppSelector(selectHideTokensWithNoBalance)}
        onValueChange={value => {
          dispatch(setHideTokensWithNoBalance(value))
        }}
      />
    </>
  )
}
