/*
 * Fills the shared BannerBody with the DAO's logo, text and mascot on a plain dark colour. Like
 * the other slides it leaves presses to the carousel.
 */
import mascot from '@/Assets/Img/MossbayDaoBanner_K0KO.png'
import { BannerBody } from '@/components/Banners/BannerBody'
import { BannerText } from '@/components/Banners/BannerText'
import { MossbayLogoGreenSVG, MossbaySVG } from '@/design/artwork/logos'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'

export function MossbayDaoBanner() {
  const { LL } = useI18nContext()
  // The text keeps a right margin of 100, the width of the mascot in that corner; change the two
  // together.
  return (
    <BannerBody
      background={COLORS.DAO_INK_LIGHT}
      logo={
        <BaseView flexDirection="row" gap={4}>
          <MossbayLogoGreenSVG />
          <MossbaySVG color={COLORS.WHITE} width={72} height={14} />
        </BaseView>
      }
      text={<BannerText text={LL.BANNER_MOSSBAY_DESC()} boldStyle={{ color: COLORS.DAO_LIME }} />}
      textStyle={{ marginRight: 100 }}
      mascot={mascot}
      mascotStyle={{ width: 100, height: 100, right: 0, bottom: 0 }}
    />
  )
}
