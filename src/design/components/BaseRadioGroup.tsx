/*
 * Lays out a column of radio rows and marks the one whose `id` equals `selectedId`; a press passes
 * the whole button object to `action`, with any extra fields of the caller's type.
 */
import { BaseRadioButton, type BaseRadioButtonProps } from './BaseRadioButton'
import { BaseView } from './BaseView'

/**
 * `id` has to be unique within a group: it is the React key, and two rows with the same one would
 * both appear selected.
 */
export type RadioButton = Pick<BaseRadioButtonProps, 'id' | 'label'> &
  Partial<Omit<BaseRadioButtonProps, 'id' | 'label' | 'onPress' | 'isBottomSheet'>>

type Props<Button extends RadioButton> = {
  buttons: Button[]
  selectedId?: string
  isBottomSheet?: boolean
  action: (button: Button) => void
}

/**
 * `button` is spread after `testID` and `isSelected`, so a button may set its own, while
 * `isBottomSheet` and `onPress` come later and stay with the group.
 */
export function BaseRadioGroup<Button extends RadioButton>({
  buttons,
  selectedId,
  isBottomSheet,
  action,
}: Props<Button>) {
  return (
    <BaseView role="radiogroup" gap={4}>
      {buttons.map(button => (
        <BaseRadioButton
          key={button.id}
          testID={`RadioButton-${button.id}`}
          isSelected={button.id === selectedId}
          {...button}
          isBottomSheet={isBottomSheet}
          onPress={() => action(button)}
        />
      ))}
    </BaseView>
  )
}
