/*
 * A button that copies a text and shows the outcome in its own title and icon. A press sets
 * `isCopied` before the copying has finished; a timer takes it back after 1.5 seconds, or a failed
 * copy does so at once.
 */
import { useEffect, useRef, useState } from 'react'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

type Props = { title: string; text: string; testID?: string }

const SHOWN_FOR = 1500

/** Says "Copied" in its own title. Give it its text as key: another text starts afresh. */
export function CopyTextButton({ title, text, testID }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { onCopyToClipboard } = useCopyClipboard()
  const [isCopied, setIsCopied] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // The ref is read when the button goes away, so this clears the latest timer, which would
  // otherwise still fire and set state.
  useEffect(() => () => clearTimeout(timer.current), [])

  const copy = async () => {
    // Ignoring presses while "Copied" is shown means that a pending timer is not overwritten in
    // the ref and can still be cleared.
    if (isCopied) return
    setIsCopied(true)
    timer.current = setTimeout(() => setIsCopied(false), SHOWN_FOR)
    // Success leaves the timer to run out. After a failure the timer is dropped and the old title
    // returns without the wait.
    if (await onCopyToClipboard(text, LL.COMMON_LBL_ADDRESS(), false)) return
    clearTimeout(timer.current)
    setIsCopied(false)
  }
  const icon = isCopied ? 'icon-check' : 'icon-copy'
  const glyph = <BaseIcon name={icon} color={colors.card} style={isCopied ? styles.before : styles.after} />
  return (
    <BaseButton
      testID={testID}
      size="md"
      w={100}
      px={28}
      haptics="Light"
      title={isCopied ? LL.COPIED_QR_CODE_FOR_ACCOUNT() : title}
      action={() => void copy()}
      leftIcon={isCopied ? glyph : undefined}
      rightIcon={isCopied ? undefined : glyph}
      style={styles.button}
    />
  )
}

const styles = {
  button: { height: 48 },
  before: { marginRight: 8 },
  after: { marginLeft: 16 },
}
