/*
 * Drives several progress displays from one page counter and shows the card components below them.
 * The button raises `page` without a limit, and each display takes the remainder that suits its
 * length. Animated components receive shared values derived from `page`; the others get plain
 * numbers. On page 5 the four dots stand at index 1 and the ten dots at 5.
 */
import { useState } from 'react'
import { useDerivedValue } from 'react-native-reanimated'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { Section } from '@/design/gallery/Section'
import { useTheme } from '@/design/theme/useTheme'
import { CardButton } from '../Cards/CardButton'
import { CardWithHeader } from '../Cards/CardWithHeader'
import { CompressAndExpandBaseText } from '../Cards/CompressAndExpandBaseText'
import { TabIcon } from '../Cards/TabIcon'
import { BaseAnimatedText } from '../Layout/BaseAnimatedText'
import { PaginatedDot } from '../Pagination/PaginatedDot'
import { PaginationItem } from '../Pagination/PaginationItem'
import { StepsProgressBar } from '../Pagination/StepsProgressBar'

/**
 * Makes the three texts of a step from its name: 'Sign' gives 'Sign', 'Sign …' and 'Signed'. The
 * percentages pair with the names by index; a fourth name without a fourth number would get 0.
 */
const steps = ['Connect', 'Check', 'Sign'].map((name, index) => ({
  progressPercentage: [15, 50, 85][index] ?? 0,
  isNextText: name,
  isActiveText: `${name} …`,
  isDoneText: `${name}ed`,
}))
const story = 'A text that says more than fits, and goes on saying it. '.repeat(8)

export function ProgressSection() {
  const { colors } = useTheme()
  // Starts at 1, so the dots first stand on their second position.
  const [page, setPage] = useState(1)
  // `page` is a dependency so that the shared value is derived again after each press.
  const position = useDerivedValue(() => page % 4, [page])
  const label = useDerivedValue(() => `Page ${page}`, [page])
  // The step bar's error flag turns on at page 5 and stays on, while its current step keeps
  // cycling through 0 to 3.
  return (
    <Section title="Progress and cards">
      <BaseAnimatedText text={label} style={{ color: colors.text }} />
      <BaseView alignItems="center" gap={12}>
        <PaginatedDot pageIdx={page % 4} maxPage={4} activeDotColor={colors.text} />
        <PaginatedDot pageIdx={page % 10} maxPage={10} activeDotColor={colors.text} />
        <BaseView flexDirection="row">
          {[0, 1, 2, 3].map(index => (
            <PaginationItem key={index} index={index} length={4} animValue={position} />
          ))}
        </BaseView>
      </BaseView>
      <BaseButton testID="next-page" title="Next page" action={() => setPage(page + 1)} />
      <StepsProgressBar steps={steps} currentStep={page % 4} isCurrentStepError={page > 4} />
      <BaseSpacer height={60} />
      <CardButton
        leftIcon="icon-wallet"
        rightIcon="icon-chevron-right"
        title="Wallets"
        action={() => undefined}
      />
      <CardWithHeader iconName="icon-info" title="Details" sideHeader={<BaseText>12 QSK</BaseText>}>
        <CompressAndExpandBaseText text={story} typographyFont="body" />
      </CardWithHeader>
      <BaseView flexDirection="row" bg={colors.card}>
        <TabIcon focused title="icon-home" />
        <TabIcon focused={false} title="icon-history" />
        <TabIcon focused={false} title="icon-menu" isSettings isShowBackupModal />
      </BaseView>
    </Section>
  )
}
