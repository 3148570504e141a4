/*
 * Confirms a claimed username and offers one way on. The name comes in as a route parameter and is
 * shown as it stands, without a lookup here. The layout gets no back button, so the footer button
 * carries the user on: it starts the reset of the names hook and goes back one screen.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useQns } from '@/chain/names/useQns'
import { Layout } from '@/components/Layout/Layout'
import type { Routes } from '@/constants/routes'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { WalletsRouteParams } from '../routeParams'

export function UsernameClaimed() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { goBack } = useNavigation()
  const { resetQns } = useQns()
  // Whoever navigates here has to pass `username`: without params this destructuring throws during
  // render.
  const { username } = useRoute<RouteProp<WalletsRouteParams, typeof Routes.USERNAME_CLAIMED>>().params
  const leave = () => {
    // Not awaited, so a slow reset doesn't keep the user on this screen; `goBack` runs in the same
    // press.
    void resetQns()
    goBack()
  }
  return (
    <Layout
      safeAreaTestID="Username_Claimed_Screen"
      noBackButton
      fixedBody={
        <BaseView flex={1} px={16} gap={16} alignItems="center" justifyContent="center">
          <BaseIcon name="icon-check-circle" size={64} color={colors.successVariant.icon} />
          <BaseText typographyFont="subTitleBold" align="center" role="heading">
            {LL.TITLE_USERNAME_CLAIMED()}
          </BaseText>
          <BaseText typographyFont="body" align="center">
            <BaseText typographyFont="bodyBold">{username}</BaseText> {LL.SB_USERNAME_CLAIMED()}
          </BaseText>
        </BaseView>
      }
      footer={<BaseButton testID="username-continue" w={100} title={LL.BTN_CONTINUE()} action={leave} />}
    />
  )
}
