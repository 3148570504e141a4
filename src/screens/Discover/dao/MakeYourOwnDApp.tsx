/*
 * Draws a card with a picture behind a label and an icon, and leaves the label and what a press
 * does to its parent.
 */
import { StyleSheet } from 'react-native'
import picture from '@/Assets/Img/make-your-dapp.png'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { Picture } from '@/design/components/Picture'
import { COLORS } from '@/design/theme/palette'

/**
 * The picture comes first because later siblings are painted over it. It fills the whole card, and
 * the hidden overflow gives it the round corners. The label is held to 60% of the width, clear of
 * the icon.
 */
export const MakeYourOwnDApp = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <BaseTouchable
    action={onPress}
    aria-label={label}
    testID="MakeYourOwnDApp"
    style={{
      height: 100,
      marginHorizontal: 24,
      borderRadius: 12,
      overflow: 'hidden',
      justifyContent: 'center',
    }}
  >
    <Picture source={picture} contentFit="cover" style={StyleSheet.absoluteFill} />
    <BaseText typographyFont="subTitle" color={COLORS.WHITE} pl={16} containerStyle={{ width: '60%' }}>
      {label}
    </BaseText>
    <BaseIcon
      name="icon-external-link"
      size={16}
      color={COLORS.WHITE}
      style={{ position: 'absolute', top: 10, right: 10 }}
    />
  </BaseTouchable>
)
