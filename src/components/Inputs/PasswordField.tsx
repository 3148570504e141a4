/*
 * Draws a text field whose content starts hidden and is shown or hidden again by an eye icon.
 * Whether it is hidden is kept here, while the text itself belongs to the caller.
 */
import { type Ref, useState } from 'react'
import type { TextInput } from 'react-native'
import { SecretCover } from '@/components/Security/SecretCover'
import { BaseTextInput, type BaseTextInputProps } from '@/design/components/BaseTextInput'
import { BaseView } from '@/design/components/BaseView'
import { triggerImpact } from '@/design/HapticsService'

/**
 * The picked props leave out secureTextEntry and the icon props. They are spread last onto the
 * input, so adding one of those here would let callers override the toggle.
 */
type Props = Pick<BaseTextInputProps, 'value' | 'setValue' | 'placeholder' | 'testID' | 'autoFocus'> &
  Pick<BaseTextInputProps, 'returnKeyType' | 'onSubmitEditing'> & { ref?: Ref<TextInput> }

/** A hidden text that an eye uncovers. */
export function PasswordField({ testID, ...rest }: Props) {
  const [isHidden, setIsHidden] = useState(true)
  // The haptic is not awaited, so the text changes at once.
  const toggle = () => {
    void triggerImpact({ level: 'Light' })
    setIsHidden(!isHidden)
  }
  return (
    <BaseView>
      <BaseTextInput
        testID={testID}
        secureTextEntry={isHidden}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        rightIcon={isHidden ? 'icon-eye-off' : 'icon-eye'}
        rightIconTestID={`${testID}-eye`}
        rightIconSize={16}
        onIconPress={toggle}
        {...rest}
      />
      {isHidden ? null : <SecretCover />}
    </BaseView>
  )
}
