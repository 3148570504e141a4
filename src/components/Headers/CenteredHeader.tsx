/*
 * Draws a header row without a back arrow, its title between a spacer and the right-hand group.
 */
import type { ReactNode } from 'react'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseView, type BaseViewProps } from '@/design/components/BaseView'
import { HeaderRightIconGroup } from './HeaderRightIconGroup'
import { HeaderStyle } from './HeaderStyle'
import { HeaderTitle } from './HeaderTitle'

type Props = Omit<BaseViewProps, 'children'> & {
  title: string
  rightElement?: ReactNode
  hasBottomSpacer?: boolean
}

export function CenteredHeader({ title, rightElement, hasBottomSpacer = false, ...rest }: Props) {
  // The spacer is 24 wide, as is the group at least, so the title stands in the middle while the
  // right element is no wider than that. A wider one moves it to the left.
  return (
    <BaseView {...rest}>
      <BaseView w={100} style={HeaderStyle}>
        <BaseSpacer width={24} />
        <HeaderTitle title={title} />
        <HeaderRightIconGroup rightElement={rightElement} />
      </BaseView>
      {hasBottomSpacer ? <BaseSpacer height={24} /> : null}
    </BaseView>
  )
}
