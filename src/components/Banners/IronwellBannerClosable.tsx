import { Image, StyleSheet, View } from 'react-native'
import { IronwellBannerBackground, IronwellK0KO } from '@/Assets/Img'
import { IronwellLogo } from '@/design/artwork/partnerLogos'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import { Markdown } from '../Notices/Markdown'

export function IronwellBannerClosable() {
  const { LL } = useI18nContext()
  return (
    <View style={styles.banner}>
      <Image source={IronwellBannerBackground} resizeMode="cover" style={styles.background} />
      <View style={styles.texts}>
        <IronwellLogo />
        <Markdown text={LL.BANNER_IRONWELL_DESC()} color={COLORS.WHITE} />
      </View>
      <Image source={IronwellK0KO} resizeMode="contain" style={styles.mascot} />
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    minHeight: 88,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderRadius: 12,
    overflow: 'hidden',
  },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  texts: { flex: 1, gap: 4, paddingVertical: 8 },
  mascot: { width: 88, height: 88 },
})
