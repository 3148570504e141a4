import { type ReactNode, useCallback, useEffect, useRef } from 'react'
import { Pressable } from 'react-native'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { AccountUtils } from '@/utils/AccountUtils'
import { DeleteUnderlay } from './DeleteUnderlay'
import { rowRole } from './rowRole'
import { SwipeableItem } from './SwipeableItem'
import { closeRows, type SwipeableItemRefs, type SwipeHandle } from './swipeHandles'

/** What a button within the row, or beneath it, does. */
export type RowAction = { name: string; label: string; run: () => void }

export type SwipeableRowProps<Item> = {
  item: Item
  children: ReactNode
  itemKey: string
  swipeableItemRefs: SwipeableItemRefs
  handleTrashIconPress: (item: Item) => void
  /** False where the underlay offers no deletion for now: a screen reader offers none either. */
  canDelete?: boolean
  /** To a screen reader the row is one element: what else can be done with it is offered by these. */
  actions?: readonly RowAction[]
  /** Told which row is open. */
  setSelectedItem?: (item?: Item) => void
  onPress?: (item: Item) => void
  swipeEnabled?: boolean
  isDragMode?: boolean
  isDisabled?: boolean
  isOpen?: boolean
  customUnderlay?: ReactNode
  snapPointsLeft?: readonly number[]
  /** A long press shows that the row can be swiped. */
  isLogPressEnabled?: boolean
  xMargins?: number
  yMargins?: number
  testID?: string
}

const REST = [58] as const
const HINT_DISTANCE = 40
const HINT_STEP = 100

export function SwipeableRow<Item>({
  item,
  children,
  itemKey,
  swipeableItemRefs,
  handleTrashIconPress,
  canDelete = true,
  actions = [],
  setSelectedItem,
  onPress,
  swipeEnabled = true,
  isDragMode = false,
  isDisabled = false,
  isOpen = false,
  customUnderlay,
  snapPointsLeft = REST,
  isLogPressEnabled = true,
  xMargins = 20,
  yMargins = 8,
  testID,
}: SwipeableRowProps<Item>) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const hint = useRef<ReturnType<typeof setTimeout>[]>([])
  const endHint = useCallback(() => hint.current.forEach(clearTimeout), [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: a hint ends with the item that it was shown on.
  useEffect(() => endHint, [itemKey])

  const register = useCallback(
    (handle: SwipeHandle | null) => {
      const rows = swipeableItemRefs.current
      if (handle) rows.set(itemKey, handle)
      return () => {
        if (rows.get(itemKey) === handle) rows.delete(itemKey)
      }
    },
    [itemKey, swipeableItemRefs],
  )
  // Browsers report the end of a swipe as a press too.
  const wasSwiped = useRef(false)
  const closeOthers = () => closeRows(swipeableItemRefs, { except: itemKey })
  const onChange = (isNowOpen: boolean) => {
    if (isNowOpen) closeOthers()
    setSelectedItem?.(isNowOpen ? item : undefined)
  }
  const onDelete = () => {
    closeRows(swipeableItemRefs)
    handleTrashIconPress(item)
  }
  const spokenActions = [...actions]
  // Who can't see the row can't find the swipe.
  if (swipeEnabled && canDelete) {
    spokenActions.push({ name: 'delete', label: LL.COMMON_BTN_REMOVE(), run: onDelete })
  }
  const showHint = () => {
    const handle = swipeableItemRefs.current.get(itemKey)
    // A slow swipe can pass for a long press too.
    if (!handle || isOpen || !isLogPressEnabled || wasSwiped.current) return
    const nudge = () => handle.open(HINT_DISTANCE)
    nudge()
    hint.current = [handle.close, nudge, handle.close].map((step, i) => setTimeout(step, HINT_STEP * (i + 1)))
  }

  return (
    <BaseView flexDirection="row" mx={xMargins} my={yMargins} testID={testID}>
      <SwipeableItem
        ref={register}
        itemKey={itemKey}
        enabled={swipeEnabled}
        snapPoints={snapPointsLeft}
        onChange={onChange}
        onTouch={isSwipe => {
          wasSwiped.current = isSwipe
          // Its next steps would move the row against the finger.
          if (isSwipe) endHint()
        }}
        underlay={
          customUnderlay ?? (
            <DeleteUnderlay onPress={onDelete} isObservable={AccountUtils.isObservedAccount(item)} />
          )
        }
      >
        <Pressable
          disabled={isDragMode || isDisabled}
          onPressIn={closeOthers}
          onPress={() => !wasSwiped.current && onPress?.(item)}
          onLongPress={showHint}
          role={onPress && rowRole}
          accessibilityActions={spokenActions.map(({ name, label }) => ({ name, label }))}
          onAccessibilityAction={({ nativeEvent: { actionName } }) =>
            spokenActions.find(({ name }) => name === actionName)?.run()
          }
          style={{ backgroundColor: colors.card, borderRadius: 12, overflow: 'hidden' }}
        >
          {children}
        </Pressable>
      </SwipeableItem>
    </BaseView>
  )
}
