import { BaseButton, type BaseButtonProps } from '@/design/components/BaseButton'

/** A button as the notice sheets have them. */
export function NoticeButton(props: BaseButtonProps) {
  return <BaseButton w={100} typographyFont="buttonMedium" haptics="Light" {...props} />
}
