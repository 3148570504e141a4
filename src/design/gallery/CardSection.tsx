/*
 * Draws the "Cards" group of the gallery: two cards, a group of three, an open accordion, token
 * icons, a skeleton and a carousel, fed with fixed sample data. It holds no state and its one
 * press handler does nothing, so whatever opens or moves does so inside the primitives. The slides
 * are built within the component because their colours come from the current theme.
 */
import { BaseAccordion } from '@/design/components/BaseAccordion'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseCardGroup } from '@/design/components/BaseCardGroup'
import { BaseCarousel } from '@/design/components/BaseCarousel'
import { BaseCustomTokenIcon } from '@/design/components/BaseCustomTokenIcon'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { Section } from './Section'

/**
 * Serves both as the height drawn for a row and as the `itemHeight` told to the accordion, so the
 * two can't drift apart.
 */
const ROW = 40

export function CardSection() {
  const { colors } = useTheme()
  // Of the three names only 'First' makes `closable` true. The name also ends the testID, so
  // 'Second' becomes gallery-slide-Second, and two slides of one name could not be told apart.
  const slide = (name: string) => ({
    name,
    testID: `gallery-slide-${name}`,
    closable: name === 'First',
    closeButtonStyle: { right: 18, top: 2 },
    content: (
      <BaseView flex={1} borderRadius={12} bg={colors.primary} alignItems="center" justifyContent="center">
        <BaseText color={colors.textSecondary}>{name} banner</BaseText>
      </BaseView>
    ),
  })
  // One size for all three icons, which therefore differ only in their symbol: three letters, two,
  // and none.
  const token = { width: 24, height: 24 }
  return (
    <Section title="Cards">
      <BaseCard>
        <BaseText>A card</BaseText>
      </BaseCard>
      <BaseCard selected onPress={() => undefined}>
        <BaseText>A selected card</BaseText>
      </BaseCard>
      <BaseCardGroup
        views={['One', 'Two', 'Three'].map(label => ({ children: <BaseText>{label}</BaseText> }))}
      />
      <BaseAccordion
        headerComponent={<BaseText typographyFont="bodyMedium">Contacts (2)</BaseText>}
        bodyComponent={['Ada', 'Ben'].map(name => (
          <BaseView key={name} justifyContent="center" style={{ height: ROW }}>
            <BaseText>{name}</BaseText>
          </BaseView>
        ))}
        extraData={2}
        itemHeight={ROW}
        defaultIsOpen
      />
      <BaseView flexDirection="row" gap={8}>
        <BaseCustomTokenIcon tokenSymbol="QSK" style={token} />
        <BaseCustomTokenIcon tokenSymbol="Ab" style={token} />
        <BaseCustomTokenIcon tokenSymbol="" style={token} />
      </BaseView>
      <BaseSkeleton height={24} borderRadius={8} />
      <BaseView mx={-20} style={{ height: 130 }}>
        <BaseCarousel data={['First', 'Second', 'Third'].map(slide)} autoPlay={false} />
      </BaseView>
    </Section>
  )
}
