/*
 * Draws the screen that stands in for the application after a failure. The stored time of the last
 * restart picks one of two ways out: CloseApp notes the time, stores the state and restarts, while
 * ResetOffer erases everything and then lets the boundary draw the application again. That time is
 * what links one failure to the next across a restart.
 */
import { useState } from 'react'
import { forgetServerData } from '@/chain/clientPersister'
import { useAppResetAction } from '@/components/Security/AppResetContext'
import { ResetConfirmation } from '@/components/Security/ResetConfirmation'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { restartApp } from '@/platform/restart'
import { useApplicationSecurity } from '@/security/ApplicationSecurityContext'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectAppResetTimestamp } from '@/store/selectors/preferenceSelectors'
import { setAppResetTimestamp } from '@/store/slices/userPreferencesSlice'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { offersReset } from './offersReset'

const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/** A restart first; if the failure is soon back, the offer to start from nothing. */
export function ErrorView({ resetErrorState }: { resetErrorState: () => void }) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const restartedAt = useAppSelector(selectAppResetTimestamp)
  // Decided once: both ways out change the time that the decision came from.
  const [isResetOffered] = useState(() => offersReset(restartedAt, Date.now()))

  return (
    <BaseSafeArea grow={1} testID="ErrorView">
      <BaseView flex={1} justifyContent="space-between" px={24} style={{ paddingTop: 40, paddingBottom: 70 }}>
        <BaseView alignItems="center" gap={16}>
          <BaseText typographyFont="title" role="heading">
            {LL.COMMON_LBL_ERROR()}
          </BaseText>
          <BaseIcon name="icon-x-circle" size={70} color={colors.danger} />
          <BaseText typographyFont="subSubTitle">{LL.ERROR_GENERIC_SUBTITLE()}</BaseText>
          <BaseText typographyFont="body">{LL.ERROR_GENERIC_BODY_01()}</BaseText>
          <BaseText typographyFont="bodyBold">{LL.ERROR_GENERIC_BODY_02()}</BaseText>
        </BaseView>
        {isResetOffered ? <ResetOffer onDone={resetErrorState} /> : <CloseApp />}
      </BaseView>
    </BaseSafeArea>
  )
}

function ResetOffer({ onDone }: { onDone: () => void }) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  const reset = useAppResetAction()

  const resetAll = async () => {
    // Only an outcome of exactly false stops here and is passed on to ResetConfirmation. If the
    // reset rejects, the function ends at this line as well, so the restart time stays as it was
    // and the error screen remains.
    if ((await reset()) === false) return false
    dispatch(setAppResetTimestamp())
    // Leaves 200 ms between the change of the store and the new drawing of the children, which
    // onDone sets off.
    await wait(200)
    onDone()
  }
  return (
    <BaseView gap={12}>
      <BaseText typographyFont="body">{LL.BD_RESET_APP_02()}</BaseText>
      <BaseText typographyFont="body" color={colors.danger}>
        {LL.BD_RESET_APP_DISCLAIMER()}
      </BaseText>
      <ResetConfirmation onReset={resetAll} />
    </BaseView>
  )
}

function CloseApp() {
  const { LL, toUpper } = useI18nContext()
  const dispatch = useAppDispatch()
  const { flushState } = useApplicationSecurity()

  const close = async () => {
    // An answer that crashed the application must not be there when it comes back.
    forgetServerData()
    // Has to come before flushState, or the state written there would lack this time. After the
    // restart it is compared with the clock: a failure two minutes later offers the reset, one
    // four minutes later offers only another restart.
    dispatch(setAppResetTimestamp(new Date().toISOString()))
    try {
      flushState()
    } catch (cause) {
      // A failure to store is logged and no more, since the restart has to follow anyway. The time
      // may then be lost, and the next failure would offer a restart again.
      error(ERROR_EVENTS.APP, 'Failed to store the state', cause)
    }
    await wait(300)
    await restartApp()
  }
  return (
    <BaseButton
      w={100}
      testID="close-app-button"
      title={toUpper(LL.BTN_CLOSE_APP())}
      haptics="Warning"
      action={close}
    />
  )
}
