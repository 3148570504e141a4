/*
 * Draws the top of a screen: a title row with or without a back arrow, then an optional fixed
 * header, with the selected network laid over the right end if asked for. The options for going
 * back pass through to the back button.
 */
import type { ReactNode } from 'react'
import { BaseView } from '@/design/components/BaseView'
import { BackButtonHeader } from '../Headers/BackButtonHeader'
import { CenteredHeader } from '../Headers/CenteredHeader'
import type { GoBackOptions } from '../Headers/goBack'
import { SelectedNetworkViewer } from '../SelectedNetworkViewer/SelectedNetworkViewer'

/**
 * Without action, a press on the arrow can be prevented, preceded or followed by the caller's
 * code, but not replaced.
 */
export type LayoutHeaderProps = Omit<GoBackOptions, 'action'> & {
  title?: string
  noBackButton?: boolean
  headerRightElement?: ReactNode
  fixedHeader?: ReactNode
  showSelectedNetwork?: boolean
  noMargin?: boolean
}

export function LayoutHeader({
  title,
  noBackButton = false,
  headerRightElement,
  fixedHeader,
  showSelectedNetwork = false,
  noMargin = false,
  beforeNavigating,
  onGoBack,
  preventGoBack,
}: LayoutHeaderProps) {
  const margin = noMargin ? 0 : 16
  // The title goes into one of the two header rows. With noBackButton and no title neither is
  // drawn, and headerRightElement doesn't show. The back header's spacer is turned off because it
  // is on by default. The network viewer is positioned absolutely, so it takes no room and moves
  // nothing.
  return (
    <BaseView>
      <BaseView mx={margin}>
        {noBackButton ? null : (
          <BackButtonHeader
            title={title}
            rightElement={headerRightElement}
            beforeNavigating={beforeNavigating}
            onGoBack={onGoBack}
            preventGoBack={preventGoBack}
            hasBottomSpacer={false}
          />
        )}
        {noBackButton && title ? <CenteredHeader title={title} rightElement={headerRightElement} /> : null}
      </BaseView>
      {fixedHeader ? (
        <BaseView px={margin} justifyContent="center">
          {fixedHeader}
        </BaseView>
      ) : null}
      {showSelectedNetwork ? (
        <BaseView style={{ position: 'absolute', right: 22, top: 5 }}>
          <SelectedNetworkViewer />
        </BaseView>
      ) : null}
    </BaseView>
  )
}
