/*
 * Shows actions as a scrollable list in a bottom sheet, whose heights depend on how many there
 * are. Every press goes through `run`, which closes the sheet and then starts the action. The
 * parent opens the sheet through `ref` and supplies the function that closes it.
 */
import { BottomSheetFlatList, type BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useMemo } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { useScrollableBottomSheet } from '@/design/hooks/useScrollableBottomSheet'
import { useTheme } from '@/design/theme/useTheme'
import { BottomSheetAction } from './BottomSheetAction'
import { type FastAction, fastActionSnapPoints } from './FastAction'

type Props = {
  actions: FastAction[]
  /** Without it a press does nothing. */
  closeBottomSheet?: () => void
  onDismiss?: () => void
  ref?: Ref<BottomSheetModal>
}

/**
 * Declared outside the component to keep its identity; a new one at each render would make the
 * list mount its separators again.
 */
const Gap = () => <BaseSpacer height={14} />

export function FastActionsBottomSheet({ actions, closeBottomSheet, onDismiss, ref }: Props) {
  const { actionBottomSheet } = useTheme().colors
  // Three actions give a single stop at 45%, six give 45%, 55% and 75%. The array stays the same
  // until the count changes.
  const snapPoints = useMemo(() => fastActionSnapPoints(actions.length), [actions.length])
  const { flatListScrollProps, handleSheetChangePosition } = useScrollableBottomSheet({
    data: actions,
    snapPoints,
  })
  const run = (action: () => void) => {
    if (!closeBottomSheet) return
    // First: the action may open a sheet of its own.
    closeBottomSheet()
    action()
  }
  // In each row `action` stands after the spread item, so the wrapped version wins over the item's
  // own. The scroll props come last and likewise override what stands before them.
  return (
    <BaseBottomSheet
      ref={ref}
      snapPoints={snapPoints}
      onChange={handleSheetChangePosition}
      onDismiss={onDismiss}
      backgroundStyle={{
        backgroundColor: actionBottomSheet.background,
        borderTopLeftRadius: 24,
        borderTopRightRadius: 24,
      }}
    >
      <BottomSheetFlatList
        data={actions}
        keyExtractor={({ name }: FastAction) => name}
        ItemSeparatorComponent={Gap}
        renderItem={({ item }: { item: FastAction }) => (
          <BottomSheetAction {...item} action={() => run(item.action)} />
        )}
        {...flatListScrollProps}
      />
    </BaseBottomSheet>
  )
}
