import { lazy, Suspense } from 'react'
import { Layout } from '@/components/Layout/Layout'
import { PRIVACY_POLICY_URL, WEBSITE_URL } from '@/constants/settings'
import { NembraLogoDarkSVG } from '@/design/artwork/logos'
import { NembraLogoSVG } from '@/design/artwork/NembraLogoSVG'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact } from '@/design/HapticsService'
import { useDisclosure } from '@/design/hooks/useDisclosure'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { getAppVersion } from '@/platform/deviceInfo'
import { openLink } from '@/platform/links'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

/**
 * React's lazy needs a promise of an object with a default export, and LicenseModal is a named
 * one, so it is wrapped here. This stands at module level because a lazy component created during
 * render would be a new type each time and lose its state.
 */
const LicenseModal = lazy(async () => ({ default: (await import('./LicenseModal')).LicenseModal }))

/** Asked for in these words. */
const NOTICE = 'Portions © 2025 Reown, Inc. All Rights Reserved'

export function AboutScreen() {
  const { LL } = useI18nContext()
  const { colors, isDark } = useTheme()
  const Logo = isDark ? NembraLogoDarkSVG : NembraLogoSVG
  const license = useDisclosure()
  // Built during render so that the titles follow the current language. The url doubles as the
  // React key below, so no two entries may share one.
  const links = [
    {
      url: WEBSITE_URL,
      title: LL.SETTINGS_ABOUT_OFFICIAL_SITE(),
      subtitle: LL.SETTINGS_ABOUT_NEMBRA_WEBSITE(),
      testID: 'about-website',
    },
    {
      url: PRIVACY_POLICY_URL,
      title: LL.SETTINGS_ABOUT_OUR_COMMITMENT(),
      subtitle: LL.SETTINGS_ABOUT_PRIVACY_POLICY(),
      testID: 'about-privacy-policy',
    },
  ]
  // The haptic is not awaited, so the link does not wait for it. A rejected openLink is caught and
  // logged here and does not become an unhandled rejection.
  const open = (url: string) => {
    void triggerImpact({ level: 'Light' })
    openLink(url).catch(cause => warn(ERROR_EVENTS.SETTINGS, 'No browser opened', cause))
  }
  return (
    <Layout
      safeAreaTestID="AboutScreen"
      title={LL.TITLE_ABOUT()}
      body={
        <BaseView alignItems="center" pt={16}>
          <BaseView
            bg={colors.card}
            borderRadius={24}
            alignItems="center"
            justifyContent="center"
            style={{ width: 110, height: 110 }}
          >
            <Logo width={90} height={62} />
          </BaseView>
          <BaseText typographyFont="subTitleBold" pt={16}>
            {LL.NEMBRA()}
          </BaseText>
          <BaseText typographyFont="captionRegular" pt={4} testID="app-version">
            {LL.SETTINGS_ABOUT_APP_VERSION({ version: getAppVersion() })}
          </BaseText>
          <BaseView w={100} pt={48} gap={16}>
            {links.map(({ url, title, subtitle, testID }) => (
              <BaseCard key={url} testID={testID} onPress={() => open(url)} style={{ alignItems: 'center' }}>
                <BaseView flex={1} gap={4}>
                  <BaseText typographyFont="subTitleBold">{title}</BaseText>
                  <BaseText typographyFont="captionRegular">{subtitle}</BaseText>
                </BaseView>
                <BaseIcon name="icon-chevron-right" size={25} color={colors.text} />
              </BaseCard>
            ))}
          </BaseView>
          <BaseTouchable action={license.onOpen} testID="about-license" style={{ paddingVertical: 24 }}>
            <BaseText typographyFont="captionRegular" align="center" underline>
              {NOTICE}
            </BaseText>
          </BaseTouchable>
          {license.isOpen ? (
            <Suspense>
              <LicenseModal onClose={license.onClose} />
            </Suspense>
          ) : null}
        </BaseView>
      }
    />
  )
}
