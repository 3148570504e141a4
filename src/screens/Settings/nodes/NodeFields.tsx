/*
 * Draws the name and URL inputs that the add screen and the edit sheet have in common. The text
 * and its check stay in the `form` that the caller made.
 */
import type { ComponentType } from 'react'
import { BaseView } from '@/design/components/BaseView'
import type { TextFieldProps } from '@/design/components/TextField'
import { useI18nContext } from '@/i18n'
import type { useNodeForm } from './useNodeForm'

/**
 * The caller picks the `Input`, since the edit sheet uses a text field made for bottom sheets and
 * the add screen the plain one. Both must accept the same props.
 */
type Props = { form: ReturnType<typeof useNodeForm>; Input: ComponentType<TextFieldProps> }

export function NodeFields({ form, Input }: Props) {
  const { LL } = useI18nContext()
  return (
    <BaseView gap={16}>
      <Input
        testID="node-name"
        label={LL.NETWORK_ADD_CUSTOM_NODE_NAME()}
        placeholder={LL.COMMON_LBL_ENTER_THE({ name: LL.COMMON_LBL_NAME() })}
        value={form.name}
        setValue={form.setName}
      />
      <Input
        testID="node-url"
        label={LL.COMMON_LBL_URL()}
        placeholder={LL.COMMON_LBL_ENTER_THE({ name: LL.COMMON_LBL_URL() })}
        keyboardType="url"
        autoCorrect={false}
        value={form.url}
        setValue={form.setUrl}
        errorMessage={form.urlError}
      />
    </BaseView>
  )
}
