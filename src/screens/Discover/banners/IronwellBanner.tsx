/*
 * Fills the shared BannerBody with the background, logo, translated text and mascot of one slide.
 * It takes no press itself: the address and the tracking belong to the carousel that holds it.
 */
import mascot from '@/Assets/Img/IronwellK0KO.png'
import { BannerBody } from '@/components/Banners/BannerBody'
import { BannerText } from '@/components/Banners/BannerText'
import { IronwellBackground } from '@/components/Banners/IronwellBackground'
import { IronwellLogo } from '@/design/artwork/partnerLogos'
import { useI18nContext } from '@/i18n'

/** The staking product, in the carousel of Discover. */
export function IronwellBanner() {
  const { LL } = useI18nContext()
  return (
    <BannerBody
      background={<IronwellBackground />}
      logo={<IronwellLogo />}
      text={<BannerText text={LL.BANNER_IRONWELL_DESC()} />}
      mascot={mascot}
      mascotStyle={{ width: 114, height: 114, right: 15, top: -5 }}
      isClipped
    />
  )
}
