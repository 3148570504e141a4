/*
 * Fills the shared BannerBody for the payment slide, with a gradient from the theme as its
 * background.
 */
import { LinearGradient } from 'expo-linear-gradient'
import mascot from '@/Assets/Img/TamselBanner_K0KO.png'
import { BannerBody } from '@/components/Banners/BannerBody'
import { BannerText } from '@/components/Banners/BannerText'
import { TamselLogoSVG } from '@/design/artwork/logos'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/** The payment product. */
export function TamselBanner() {
  const { LL } = useI18nContext()
  const { tamselPayBanner } = useTheme().colors
  // The gradient runs level, as both y are 0, and starts at 0.32: on a banner 300 wide the first
  // 96 show the first colour alone. The mascot covers 114 at the right, 123 less 9, within the
  // text's margin of 116.
  return (
    <BannerBody
      background={
        <LinearGradient
          colors={tamselPayBanner.background}
          start={{ x: 0.32, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={{ flex: 1 }}
        />
      }
      logo={<TamselLogoSVG />}
      text={<BannerText text={LL.BANNER_TAMSEL_DESC()} />}
      textStyle={{ marginRight: 116 }}
      mascot={mascot}
      mascotStyle={{ width: 123, height: 123, right: -9, top: 8 }}
    />
  )
}
