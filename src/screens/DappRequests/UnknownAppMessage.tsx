import { CheckBoxWithText } from '@/components/Inputs/CheckBoxWithText'
import type { DAppRequest } from '@/dapps/DAppRequest'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { isVerified } from './verdict'

type Props = { request: DAppRequest; confirmed: boolean; setConfirmed: (isConfirmed: boolean) => void }

const looks = {
  false: {
    dark: { box: COLORS.MEDIUM_RED, icon: COLORS.DARK_RED, text: COLORS.WHITE },
    light: { box: COLORS.PASTEL_RED, icon: COLORS.MEDIUM_RED, text: COLORS.DARK_PURPLE },
  },
  unknown: {
    dark: { box: COLORS.MEDIUM_ORANGE, icon: COLORS.DARK_ORANGE_ALERT, text: COLORS.DARK_PURPLE },
    light: { box: COLORS.PASTEL_ORANGE, icon: COLORS.MEDIUM_ORANGE, text: COLORS.DARK_PURPLE },
  },
}

/** Warns of a dApp that isn't known to be who it says. */
export function UnknownAppMessage({ request, confirmed, setConfirmed }: Props) {
  const { isDark } = useTheme()
  const { LL } = useI18nContext()
  if (isVerified(request)) return null
  const isFalse = request.validation === 'INVALID'
  const look = looks[isFalse ? 'false' : 'unknown'][isDark ? 'dark' : 'light']
  return (
    <BaseView testID="UnknownAppMessage">
      <BaseView flexDirection="row" w={100} p={12} gap={12} borderRadius={8} bg={look.box}>
        <BaseIcon name="icon-alert-triangle" size={20} color={look.icon} />
        <BaseText typographyFont="body" color={look.text} flexShrink={1}>
          {isFalse ? LL.APP_VERIFICATION_INVALID() : LL.APP_VERIFICATION_UNKNOWN()}
        </BaseText>
      </BaseView>
      {isFalse ? null : (
        <CheckBoxWithText
          text={LL.APP_VERIFICATION_CONFIRM()}
          isChecked={confirmed}
          checkAction={setConfirmed}
          checkboxTestID="UnknownAppMessage_checkbox"
        />
      )}
    </BaseView>
  )
}
