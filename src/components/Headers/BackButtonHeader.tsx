/*
 * Adds a title and a group for right-hand elements to the generic back header, by passing both as
 * its one right element.
 */
import { BackButtonGenericHeader, type BackButtonGenericHeaderProps } from './BackButtonGenericHeader'
import { HeaderRightIconGroup } from './HeaderRightIconGroup'
import { HeaderTitle } from './HeaderTitle'

export type BackButtonHeaderProps = BackButtonGenericHeaderProps & { title?: string }

export function BackButtonHeader({
  title,
  rightElement,
  iconTestID = 'BackButtonHeader-BaseIcon-backButton',
  ...rest
}: BackButtonHeaderProps) {
  // The group is drawn even without a right element, because its least width balances the arrow.
  // An empty title draws no text.
  return (
    <BackButtonGenericHeader
      iconTestID={iconTestID}
      rightElement={
        <>
          {title ? <HeaderTitle title={title} /> : null}
          <HeaderRightIconGroup rightElement={rightElement} />
        </>
      }
      {...rest}
    />
  )
}
