/*
 * Draws the controlled text box for the secret, with SecretCover as a sibling after it in the same
 * view. The text lives in the parent, which gets each change through onChangeText.
 */
import { SecretCover } from '@/components/Security/SecretCover'
import { BaseTextInput } from '@/design/components/BaseTextInput'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

/**
 * isError changes only the colour of the border. Its width stays 1, so the box doesn't shift when
 * an error comes or goes.
 */
type Props = { value: string; onChangeText: (text: string) => void; isError: boolean }

/**
 * Fixed, so a long keystore file doesn't stretch the box.
 */
const HEIGHT = 180

/** Takes a secret: the keyboard must neither learn nor change it. */
export function ImportWalletInput({ value, onChangeText, isError }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  return (
    <BaseView>
      <BaseTextInput
        testID="import-input"
        value={value}
        setValue={onChangeText}
        placeholder={LL.WALLET_IMPORT_PLACEHOLDER()}
        multiline
        numberOfLines={4}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        spellCheck={false}
        keyboardType="ascii-capable"
        inputContainerStyle={{ borderWidth: 1, borderColor: isError ? colors.danger : colors.transparent }}
        style={{ height: HEIGHT, textAlignVertical: 'top' }}
      />
      <SecretCover />
    </BaseView>
  )
}
