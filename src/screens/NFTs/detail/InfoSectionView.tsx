/*
 * Draws one titled row of a detail list: the title on top, the data under it as wrapped chips, as
 * a tappable underlined text or as plain text, and a closing line or gap. The kind of data is
 * tested first, so a list is drawn as chips even when an action comes with it.
 */
import { StyleSheet, View } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import type { NftTrait } from '@/types'

type Props = {
  title: string
  /** A list is shown as chips. */
  data: string | NftTrait[]
  /**
   * Makes the text tappable. It has an effect on string data only; with a list it is ignored.
   */
  action?: () => void
  /**
   * The last row ends in a gap 8 high instead of the separator, so no line hangs below the list.
   */
  isLastInList?: boolean
  testID?: string
}

/** One thing to know, with what it is called above it. */
export function InfoSectionView({ title, data, action, isLastInList = false, testID }: Props) {
  const { colors } = useTheme()
  return (
    <View testID={testID}>
      <BaseText typographyFont="body" pb={4}>
        {title}
      </BaseText>
      {typeof data !== 'string' ? (
        <BaseView flexDirection="row" flexWrap="wrap" gap={8}>
          {data.map(({ trait_type, value }, index) => (
            // A maker may give the same trait twice.
            <BaseView key={index} bg={colors.card} borderRadius={8} px={12} py={8}>
              <BaseText typographyFont="smallCaptionRegular">{trait_type}</BaseText>
              <BaseText typographyFont="captionBold">{value}</BaseText>
            </BaseView>
          ))}
        </BaseView>
      ) : action ? (
        <BaseTouchable title={data} underlined font="bodyBold" action={action} />
      ) : (
        <BaseText typographyFont="bodyBold">{data}</BaseText>
      )}
      <View style={isLastInList ? styles.end : [styles.line, { backgroundColor: colors.separator }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, marginVertical: 12 },
  end: { height: 8 },
})
