import { captureException } from '@/platform/crashReports'
import { ERROR_EVENTS } from '@/types'

/** An `ERROR_EVENTS` value; computed texts are taken too, and a text that is no member sets no tag. */
type Tag = ERROR_EVENTS | (string & {})
type Log = (tag: Tag, ...values: unknown[]) => void

// These levels only state the intent of a call: nothing but an error leaves the device.
const silent: Log = () => {}
export const trace = silent
export const debug = silent
export const info = silent
export const warn = silent

function toText(value: unknown): string {
  if (value === undefined || value === null) throw new TypeError('A value is absent')
  return String(value)
}

const featureTag = (tag: Tag): ERROR_EVENTS | undefined =>
  Object.values(ERROR_EVENTS).find(member => member === tag)

export const error: Log = (tag, ...values) => {
  try {
    captureException(values.map(toText).join(''), { tags: { Feature_Tag: featureTag(tag) } })
  } catch {
    try {
      captureException(values)
    } catch {
      // Logging never fails its caller.
    }
  }
}
