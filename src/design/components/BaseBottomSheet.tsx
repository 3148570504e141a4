/*
 * Builds a bottom sheet on the gorhom modal: it works out the snap points or the height limit,
 * wires up back handling and backdrop, and lays the content out in BaseBottomSheetContent.
 * useSheetWidget supplies the sheet's name, and while there is none, nothing is mounted. The value
 * that a sheet is presented with comes back from the widget as data and goes on to SheetChildren.
 * Animation and change events reach useSheetWidget first and the caller's callbacks after it.
 */
import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  BottomSheetModal,
  type BottomSheetModalProps,
} from '@gorhom/bottom-sheet'
import { type PropsWithChildren, type ReactNode, type Ref, useCallback, useEffect, useMemo } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useBackHandler } from '@/design/hooks/useBackHandler'
import { useSheetWidget } from '@/design/hooks/useSheetWidget'
import { useThemedStyles } from '@/design/theme/useThemedStyles'
import { useI18nContext } from '@/i18n'
import { isAndroid } from '@/platform/os'
import { useScreen } from '@/platform/screen'
import { BackHandlerEvent } from '@/types'
import { BaseBottomSheetContent } from './BaseBottomSheetContent'
import { BaseBottomSheetHandle } from './BaseBottomSheetHandle'
import { BaseBottomSheetSurface } from './BaseBottomSheetSurface'
import { BlurBackdropBottomSheet } from './BlurBackdropBottomSheet'
import { SheetChildren, type SheetContent, useSheetContent } from './SheetChildren'
import { SheetDialog } from './SheetDialog'
import { SHEET_MOTION } from './sheetMotion'
import { effectiveSnapPoints } from './snapPoints'

/**
 * The widget's index for a closed sheet; open positions count up from 0.
 */
const CLOSED = -1
/**
 * Share of the height above the bottom inset that a sheet sized by its content may take: a height
 * of 800 with an inset of 34 gives floor(766 * 0.85) = 651.
 */
const LARGEST_SHARE = 0.85

export type BaseBottomSheetProps<Data = unknown> = Omit<
  BottomSheetModalProps,
  'snapPoints' | 'children' | 'onChange' | 'backgroundStyle'
> & {
  /** Percentages ("40%") of the height that sheets have. */
  snapPoints?: string[]
  /**
   * The content sets the height; snapPoints are then not handed to the widget.
   */
  dynamicHeight?: boolean
  ignoreMinimumSnapPoint?: boolean
  title?: string
  contentStyle?: StyleProp<ViewStyle>
  noMargins?: boolean
  footer?: ReactNode
  footerStyle?: StyleProp<ViewStyle>
  /** The function form is given the value that the sheet was presented with. */
  children?: SheetContent<Data>
  /**
   * A number is the index of the snap point to move to; 'none' also hides the backdrop from screen
   * readers.
   */
  onPressOutside?: 'none' | 'close' | 'collapse' | number
  backHandlerEvent?: BackHandlerEvent
  bottomSafeArea?: boolean
  /**
   * Has no effect on Android, where the plain backdrop is drawn.
   */
  blurBackdrop?: boolean
  onChange?: (index: number) => void
  /**
   * Replaces the themed surface as a whole, so colour and rounded corners must come with it.
   */
  backgroundStyle?: StyleProp<ViewStyle>
  ref?: Ref<BottomSheetModal>
}

export function BaseBottomSheet<Data = unknown>({
  snapPoints,
  dynamicHeight = false,
  ignoreMinimumSnapPoint = false,
  title,
  contentStyle,
  noMargins = false,
  footer,
  footerStyle,
  children,
  onPressOutside = 'close',
  backHandlerEvent = BackHandlerEvent.DONT_BLOCK,
  bottomSafeArea = true,
  enablePanDownToClose = true,
  blurBackdrop = false,
  onChange,
  onAnimate,
  onDismiss,
  backgroundStyle,
  ref,
  ...rest
}: BaseBottomSheetProps<Data>) {
  const { styles } = useThemedStyles(({ colors }) =>
    StyleSheet.create({
      surface: { backgroundColor: colors.background, borderTopLeftRadius: 24, borderTopRightRadius: 24 },
      content: {
        alignItems: 'stretch',
        // Not higher than the sheet, or a list inside would have nothing to scroll.
        flex: snapPoints && !dynamicHeight ? 1 : undefined,
        paddingHorizontal: noMargins ? 0 : 24,
        paddingTop: noMargins ? 0 : 16,
        paddingBottom: noMargins ? 0 : 24,
      },
    }),
  )
  const content = useSheetContent(children)
  const insets = useSafeAreaInsets()
  const { height, isSmallScreen } = useScreen()
  const largestContent = Math.floor((height - insets.bottom) * LARGEST_SHARE)

  // Callers write their lists in place; the widget snaps anew whenever it is given another list.
  const listKey = snapPoints?.join()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for the list.
  const points = useMemo(
    () =>
      dynamicHeight ? undefined : effectiveSnapPoints({ snapPoints, isSmallScreen, ignoreMinimumSnapPoint }),
    [dynamicHeight, listKey, isSmallScreen, ignoreMinimumSnapPoint],
  )

  const sheet = useSheetWidget<Data>(ref, onDismiss)
  const isOpen = sheet.name !== undefined
  const { addBackHandlerListener, removeBackHandlerListener } = useBackHandler(backHandlerEvent, {
    onDemand: true,
  })
  // The listener is on only while the sheet has a name; the cleanup takes it off when the sheet
  // closes or unmounts, or a closed sheet would go on listening.
  useEffect(() => {
    if (!isOpen) return
    addBackHandlerListener()
    return removeBackHandlerListener
  }, [isOpen, addBackHandlerListener, removeBackHandlerListener])

  const dismissLabel = useI18nContext().LL.BTN_DISMISS()
  const hasBlur = blurBackdrop && !isAndroid()
  // The widget takes this as a component type. A new function on each render would be a new type,
  // and React would unmount and rebuild the backdrop, so it changes only with the values it reads.
  const renderBackdrop = useCallback(
    (props: BottomSheetBackdropProps) =>
      hasBlur ? (
        <BlurBackdropBottomSheet animatedIndex={props.animatedIndex} />
      ) : (
        <BottomSheetBackdrop
          {...props}
          opacity={0.8}
          appearsOnIndex={0}
          disappearsOnIndex={CLOSED}
          pressBehavior={onPressOutside}
          accessible={onPressOutside !== 'none'}
          accessibilityLabel={dismissLabel}
          accessibilityHint={null}
        />
      ),
    [hasBlur, onPressOutside, dismissLabel],
  )

  const { name } = sheet
  // Kept stable for the same reason, with more at stake: a new type here would remount what the
  // container holds and lose the state of the sheet's content.
  const container = useCallback(
    ({ children: widget }: PropsWithChildren) => <SheetDialog name={name ?? ''}>{widget}</SheetDialog>,
    [name],
  )
  // Stays below the hooks, which must run in the same order on every render, open or closed.
  if (!name) return null
  // The key gives a new name a fresh widget. rest comes last, so a caller can override settings
  // such as index or stackBehavior, but not the props taken out by name above, such as onDismiss,
  // which goes to useSheetWidget instead of straight to the widget.
  return (
    <BottomSheetModal
      key={name}
      name={name}
      ref={sheet.widget}
      stackBehavior="push"
      index={0}
      animationConfigs={SHEET_MOTION}
      enablePanDownToClose={enablePanDownToClose}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      // As one element the sheet would hide its texts from a screen reader.
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
      snapPoints={points}
      enableDynamicSizing={dynamicHeight}
      maxDynamicContentSize={dynamicHeight ? largestContent : undefined}
      containerComponent={container}
      backdropComponent={renderBackdrop}
      handleComponent={enablePanDownToClose ? BaseBottomSheetHandle : null}
      backgroundComponent={BaseBottomSheetSurface}
      backgroundStyle={backgroundStyle ?? styles.surface}
      onAnimate={(from, to, fromPosition, toPosition) => {
        sheet.onAnimate(to)
        onAnimate?.(from, to, fromPosition, toPosition)
      }}
      onChange={index => {
        sheet.onChange(index)
        onChange?.(index)
      }}
      onDismiss={sheet.onDismiss}
      {...rest}
    >
      {({ data }: { data?: Data }) => (
        <BaseBottomSheetContent
          bottomSafeArea={bottomSafeArea}
          bottomSafeAreaSize={insets.bottom}
          contentViewStyle={[styles.content, contentStyle]}
          dynamicHeight={dynamicHeight}
          footer={footer}
          footerStyle={footerStyle}
          snapPoints={snapPoints}
          title={title}
        >
          <SheetChildren source={content} data={data} />
        </BaseBottomSheetContent>
      )}
    </BottomSheetModal>
  )
}
