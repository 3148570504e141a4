/*
 * Fills its parent with the banner picture, over a solid colour that shows while the picture
 * loads.
 */
import { Image, View } from 'react-native'
import picture from '@/Assets/Img/Ironwell_banner_background.png'
import { COLORS } from '@/design/theme/palette'

export const IronwellBackground = () => (
  <View style={{ flex: 1, backgroundColor: COLORS.IRONWELL_BLACK }}>
    <Image source={picture} resizeMode="cover" style={{ width: '100%', height: '100%' }} />
  </View>
)
