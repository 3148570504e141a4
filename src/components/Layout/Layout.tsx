/*
 * Stacks the parts of a screen and puts them into the safe area that the caller asks for. Layout
 * picks the wrapper, and LayoutContent places header, body, fixed body and footer and works out
 * their margins above the tab bar. Scrolling is left to LayoutBody, and the title row to
 * LayoutHeader.
 */
import { memo, type ReactNode } from 'react'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseView } from '@/design/components/BaseView'
import { SafeAreaView } from '@/design/components/SafeAreaView'
import { useTabBarBottomMargin } from '@/design/hooks/useTabBarBottomMargin'
import { LayoutBody, type LayoutBodyProps } from './LayoutBody'
import { LayoutHeader, type LayoutHeaderProps } from './LayoutHeader'
import { footerBottomMargin } from './layoutMetrics'

type ContentProps = LayoutHeaderProps &
  LayoutBodyProps & {
    /** Scrolls once it is taller than its room. */
    body?: ReactNode
    fixedBody?: ReactNode
    footer?: ReactNode
    noStaticBottomPadding?: boolean
    hasTopSafeAreaOnly?: boolean
    bg?: string
  }

export type LayoutProps = ContentProps & {
  hasSafeArea?: boolean
  safeAreaTestID?: string
  onTouchBody?: () => void
}

/**
 * Props not named here are gathered in header and go to LayoutHeader, so a new prop for the body
 * must be named or it ends up there. The memo helps while all props stay the same; elements
 * created anew on each render defeat it.
 */
const LayoutContent = memo(function LayoutContent({
  body,
  fixedBody,
  footer,
  noMargin = false,
  noStaticBottomPadding = false,
  hasTopSafeAreaOnly = false,
  bg,
  _iosOnlyTabBarBottomMargin,
  scrollViewTestID,
  refreshControl,
  scrollViewRef,
  onScrollTo,
  ...header
}: ContentProps) {
  const margins = useTabBarBottomMargin()
  const { androidOnlyTabBarBottomMargin } = margins
  // A body and a fixed body can both be given and then stand one below the other. LayoutBody
  // learns whether a footer follows, since it marks cut-off content only then.
  return (
    <BaseView h={100} bg={bg}>
      <LayoutHeader noMargin={noMargin} {...header} />
      {body ? (
        <LayoutBody
          {...{ noMargin, _iosOnlyTabBarBottomMargin, androidOnlyTabBarBottomMargin }}
          hasFooter={Boolean(footer)}
          {...{ scrollViewTestID, refreshControl, scrollViewRef, onScrollTo }}
        >
          {body}
        </LayoutBody>
      ) : null}
      {fixedBody ? (
        <>
          {fixedBody}
          <BaseView mb={hasTopSafeAreaOnly ? 0 : androidOnlyTabBarBottomMargin} />
        </>
      ) : null}
      {footer ? (
        <BaseView
          mx={noMargin ? 0 : 16}
          mb={footerBottomMargin(margins, { noMargin, noStaticBottomPadding })}
        >
          {footer}
        </BaseView>
      ) : null}
    </BaseView>
  )
})

/** The frame of most screens: header row, fixed header, scrolling body, fixed body and footer. */
export function Layout({ hasSafeArea = true, safeAreaTestID, onTouchBody, ...content }: LayoutProps) {
  // This is checked first and hasSafeArea is true by default, so hasTopSafeAreaOnly picks the
  // wrapper below only when hasSafeArea is false.
  if (hasSafeArea) {
    return (
      <BaseSafeArea grow={1} testID={safeAreaTestID} onTouchStart={onTouchBody}>
        <LayoutContent {...content} />
      </BaseSafeArea>
    )
  }
  // Bottom and sides are left open here. The same flag, still within content, also drops the
  // margin under a fixed body.
  if (content.hasTopSafeAreaOnly) {
    return (
      <SafeAreaView disableBottomSafeArea disableSidesSafeArea onTouchStart={onTouchBody}>
        <LayoutContent {...content} />
      </SafeAreaView>
    )
  }
  // No wrapper is drawn in this case, so safeAreaTestID and onTouchBody have no effect.
  return <LayoutContent {...content} />
}
