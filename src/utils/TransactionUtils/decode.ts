import { type AbiParameter, type AbiRecord, abi } from '@/chainkit/abi'
import type { EventFragment } from '@/constants/abiFragments'
import { type Clause, ERROR_EVENTS, type ReceiptEvent } from '@/types'
import { debug } from '@/utils/logger'

function attempt(decode: () => AbiRecord): AbiRecord | null {
  try {
    return decode()
  } catch {
    debug(ERROR_EVENTS.UTILS, 'Failed to decode parameters')
    return null
  }
}

/** The arguments of a call to the function with this selector; null for any other clause. */
export function decodeArguments(
  { data }: Clause,
  inputs: readonly AbiParameter[],
  selector: string,
): AbiRecord | null {
  if (!data?.startsWith(selector)) return null
  return attempt(() => abi.decodeParameters(inputs, `0x${data.slice(selector.length)}`))
}

export const decodeEvent = (
  { data, topics }: Pick<ReceiptEvent, 'data' | 'topics'>,
  fragment: EventFragment,
): AbiRecord | null => attempt(() => new abi.Event(fragment).decode(data, topics))
