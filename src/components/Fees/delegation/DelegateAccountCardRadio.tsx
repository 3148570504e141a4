/*
 * Draws a selectable account card with a radio icon as its content. Callers can't pass children,
 * since the icon takes that place, and selected is taken out of the props because card and icon
 * both need it.
 */
import type { ComponentProps } from 'react'
import { SelectableAccountCard } from '@/components/Pickers/SelectableAccountCard'
import { BaseIcon } from '@/design/components/BaseIcon'
import { useTheme } from '@/design/theme/useTheme'

type Props = Omit<ComponentProps<typeof SelectableAccountCard>, 'children'>

export function DelegateAccountCardRadio({ selected, ...card }: Props) {
  const { radioButton } = useTheme().colors
  return (
    <SelectableAccountCard selected={selected} {...card}>
      <BaseIcon
        name={selected ? 'icon-radio-selected' : 'icon-radio-default'}
        size={16}
        color={selected ? radioButton.activeTextColor : radioButton.textColor}
      />
    </SelectableAccountCard>
  )
}
