/*
 * Draws the whole glyph map as a wrapping row, then three samples: one pressable, one disabled,
 * and one with nothing but a name, which shows the icon's defaults.
 */
import { designSystemIconMap } from '@/Assets/Icons/glyphMap'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseView } from '@/design/components/BaseView'
import type { IconName } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { Section } from './Section'

/**
 * `Object.keys` gives plain strings, hence the cast. The list is read from the map once, at
 * loading, so a glyph added there appears here by itself.
 */
const names = Object.keys(designSystemIconMap) as IconName[]

export function IconSection() {
  const { colors } = useTheme()
  return (
    <Section title="Icons">
      <BaseView flexDirection="row" flexWrap="wrap" gap={10}>
        {names.map(name => (
          <BaseIcon key={name} name={name} size={22} color={colors.text} />
        ))}
      </BaseView>
      <BaseView flexDirection="row" gap={12}>
        <BaseIcon
          name="icon-plus"
          size={20}
          bg={colors.secondary}
          color={colors.primary}
          action={() => undefined}
        />
        <BaseIcon name="icon-trash" size={20} bg={colors.card} action={() => undefined} disabled />
        <BaseIcon name="icon-copy" />
      </BaseView>
    </Section>
  )
}
