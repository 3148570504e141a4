import type { ReactNode } from 'react'
import { IronwellSVG, MossbaySVG, R3apLogoSVG } from '@/design/artwork/logos'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { Icon, type IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

type Props = {
  /** The logo of the staking product stands in for a missing one. */
  icon?: IconName
  label: string
  description?: string
  hasCardStyle?: boolean
}

/** Fills a tab without entries. */
const Centred = ({ children }: { children: ReactNode }) => (
  <BaseView flex={1} justifyContent="center" p={16} testID="history-empty">
    {children}
  </BaseView>
)

export function EmptyActivityList({ icon, label, description, hasCardStyle = false }: Props) {
  const { colors } = useTheme()
  const card = hasCardStyle ? { bg: colors.card, borderRadius: 16, p: 24 } : undefined
  return (
    <Centred>
      <BaseView alignItems="center" {...card}>
        {icon ? (
          <BaseView
            bg={colors.card}
            alignItems="center"
            justifyContent="center"
            borderRadius={32}
            style={{ width: 64, height: 64 }}
          >
            <Icon name={icon} size={32} color={colors.activityCard.subtitleLight} />
          </BaseView>
        ) : (
          <IronwellSVG currentColor={colors.text} />
        )}
        <BaseText typographyFont="captionSemiBold" align="center" pt={24}>
          {label}
        </BaseText>
        {description ? (
          <BaseText typographyFont="captionRegular" align="center" pt={8}>
            {description}
          </BaseText>
        ) : null}
      </BaseView>
    </Centred>
  )
}

export function EmptyR3apActivities() {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  return (
    <Centred>
      <BaseView
        alignItems="center"
        bg={colors.card}
        borderRadius={16}
        p={24}
        style={{ borderWidth: 1, borderColor: colors.cardBorder }}
      >
        <BaseView flexDirection="row" gap={10}>
          <R3apLogoSVG />
          <MossbaySVG />
        </BaseView>
        <BaseText typographyFont="bodySemiBold" align="center" pt={24}>
          {LL.ACTIVITY_R3AP_EMPTY_LABEL()}
        </BaseText>
        <BaseText typographyFont="body" align="center" pt={16}>
          {LL.ACTIVITY_R3AP_EMPTY_DESCRIPTION()}
        </BaseText>
      </BaseView>
    </Centred>
  )
}
