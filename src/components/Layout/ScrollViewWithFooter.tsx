/*
 * Lays out a view whose children scroll while the footer keeps its place 16 units beneath them,
 * since the footer sits outside the scroll view and so neither moves nor stops with it.
 */
import type { ReactNode } from 'react'
import { BaseScrollView } from '@/design/components/BaseScrollView'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseView } from '@/design/components/BaseView'

type Props = { children: ReactNode; footer: ReactNode; isScrollEnabled?: boolean }

export function ScrollViewWithFooter({ children, footer, isScrollEnabled = true }: Props) {
  return (
    <BaseView flex={1} alignItems="stretch">
      <BaseScrollView scrollEnabled={isScrollEnabled} keyboardShouldPersistTaps="handled">
        <BaseView>{children}</BaseView>
      </BaseScrollView>
      <BaseSpacer height={16} />
      {footer}
    </BaseView>
  )
}
