/*
 * Draws what a tab shows when it has no entries to list. Each variant sits in Centred, which fills
 * the tab and carries the common testID. The staking variant is the general one with its card,
 * texts and an optional button filled in, while the R3AP variant lays out its own card because it
 * needs two logos and a border.
 */
import type { ReactNode } from 'react'
import { useFeatureFlags } from '@/chain/featureFlags/FeatureFlagsProvider'
import { useBrowserTab } from '@/components/DApps/useBrowserTab'
import { useOpenInTab } from '@/components/hooks/useOpenInTab'
import { Routes } from '@/constants/routes'
import { IRONWELL_DAPP_URL } from '@/constants/settings'
import { IronwellSVG, MossbaySVG, R3apLogoSVG } from '@/design/artwork/logos'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { Icon, type IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

type Props = {
  /** The logo of the staking product stands in for a missing one. */
  icon?: IconName
  label: string
  /**
   * Left out together with its padding when absent or empty.
   */
  description?: string
  /**
   * Off by default, which leaves the texts directly on the background of the tab.
   */
  hasCardStyle?: boolean
  /** Under the texts. */
  button?: ReactNode
}

/** Fills a tab without entries. */
const Centred = ({ children }: { children: ReactNode }) => (
  <BaseView flex={1} justifyContent="center" p={16} testID="history-empty">
    {children}
  </BaseView>
)

export function EmptyActivityList({ icon, label, description, hasCardStyle = false, button }: Props) {
  const { colors } = useTheme()
  // Spreading undefined adds no props, so without a card the inner view keeps only its centring.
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
        {button}
      </BaseView>
    </Centred>
  )
}

/** Without staking, and with a way to begin. */
export function EmptyStakingActivities() {
  const { LL } = useI18nContext()
  // The flag governs the button alone: when it is off, the label and the description still explain
  // the empty tab.
  const { showIronwellBanner } = useFeatureFlags().discoveryFeature
  // The button hands over both the address and a title for the browser tab.
  const { navigateWithTab } = useBrowserTab()
  return (
    <EmptyActivityList
      hasCardStyle
      label={LL.ACTIVITY_ALL_EMPTY_LABEL()}
      description={LL.ACTIVITY_STAKING_EMPTY_LABEL()}
      button={
        showIronwellBanner ? (
          <BaseButton
            title={LL.ACTIVITY_STAKING_EMPTY_BUTTON()}
            action={() => navigateWithTab({ url: IRONWELL_DAPP_URL, title: 'Ironwell' })}
            style={{ marginTop: 24 }}
            testID="start-staking"
          />
        ) : null
      }
    />
  )
}

/**
 * Unlike the staking variant this one depends on no feature flag, so its button is always there.
 * It leads to the discover screen inside the app, not to a web page, which is why it uses
 * useOpenInTab with a stack and a route.
 */
export function EmptyR3apActivities() {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const openInTab = useOpenInTab()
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
        <BaseButton
          title={LL.ACTIVITY_R3AP_EMPTY_BUTTON()}
          action={() => openInTab('DiscoverStack', Routes.DISCOVER)}
          style={{ marginTop: 24 }}
          testID="discover-dao"
        />
      </BaseView>
    </Centred>
  )
}
