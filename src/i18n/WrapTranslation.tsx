import { Fragment, type ReactNode } from 'react'

const MARKER = '<>'

export interface SlotText {
  prefix: string
  middle: string
  suffix: string
}

/** A text without any marker belongs to the slot as a whole. */
export function splitAtSlot(message: string): SlotText {
  const [prefix = '', middle = '', suffix = ''] = message.split(MARKER)
  return message.includes(MARKER) ? { prefix, middle, suffix } : { prefix: '', middle: message, suffix: '' }
}

interface Props {
  message: string
  renderComponent: (text: string) => ReactNode
}

/** Draws a text with an element of the caller in its marked place. Has to stand inside a text element. */
export function WrapTranslation({ message, renderComponent }: Props) {
  const { prefix, middle, suffix } = splitAtSlot(message)
  return (
    <Fragment>
      {prefix}
      {renderComponent(middle)}
      {suffix}
    </Fragment>
  )
}
