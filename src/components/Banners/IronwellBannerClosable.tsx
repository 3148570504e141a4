import mascot from '@/Assets/Img/IronwellK0KO.png'
import { IronwellLogo } from '@/design/artwork/partnerLogos'
import { useI18nContext } from '@/i18n'
import { BannerBody } from './BannerBody'
import { BannerText } from './BannerText'
import { IronwellBackground } from './IronwellBackground'

/** The same, lower. The carousel that holds it adds the way to close it. */
export function IronwellBannerClosable() {
  const { LL } = useI18nContext()
  return (
    <BannerBody
      background={<IronwellBackground />}
      logo={<IronwellLogo />}
      text={<BannerText text={LL.BANNER_IRONWELL_DESC()} />}
      gap={8}
      mascot={mascot}
      mascotStyle={{ width: 130, height: 130, right: 10, top: -10 }}
      minHeight={88}
      isClipped
    />
  )
}
