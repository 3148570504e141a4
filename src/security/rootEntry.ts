import { CryptoUtils } from '@/utils/CryptoUtils'
import { encryptStateInSteps } from '@/utils/CryptoUtils/encryptStateInSteps'

/** The one entry that holds the persisted state tree, in whichever store serves the moment. */
export const ROOT_ENTRY = 'persist:root'

export type RootMemberProblem =
  | 'Expected outbound state to be a string.'
  | 'Could not decrypt state. Please verify that you are using the correct secret key.'
  | 'Failed to parse state as JSON.'

/** Names the reason and never carries the data. */
export class RootMemberError extends Error {
  override name = 'RootMemberError'

  constructor(readonly problem: RootMemberProblem) {
    super(problem)
  }
}

/** A slice's state, or the persistence layer's own record, as the hex text that gets stored. */
export function sealMember(state: unknown, key: string): string {
  return CryptoUtils.encryptState(state, key)
}

/** The same in steps, for a slice too large to be sealed between two frames. */
export const sealMemberInSteps = encryptStateInSteps

/** Takes the hex text bare or in the quotes that it has inside the entry. */
export function openMember(stored: unknown, key: string): unknown {
  if (typeof stored !== 'string') throw new RootMemberError('Expected outbound state to be a string.')
  const json = decrypt(stored.replace(/["']/g, '').replace(/^0x/, ''), key)
  try {
    return JSON.parse(json)
  } catch {
    throw new RootMemberError('Failed to parse state as JSON.')
  }
}

function decrypt(hex: string, key: string): string {
  let json = ''
  try {
    json = CryptoUtils.decryptState(hex, key)
  } catch {
    // Told below, together with the empty text.
  }
  if (json) return json
  throw new RootMemberError(
    'Could not decrypt state. Please verify that you are using the correct secret key.',
  )
}

/** The entry's text for members that `sealMember` made. */
export function joinRootEntry(sealed: Record<string, string>): string {
  // Hexadecimal digits need no escaping, and looking for some takes long in a text of several MB.
  const members = Object.entries(sealed).map(([name, hex]) => `${JSON.stringify(name)}:"\\"${hex}\\""`)
  return `{${members.join()}}`
}

/** The entry's text for these members, each encrypted under the key. */
export function encodeRootEntry(members: Record<string, unknown>, key: string): string {
  return joinRootEntry(
    Object.fromEntries(Object.entries(members).map(([name, state]) => [name, sealMember(state, key)])),
  )
}

/** Every member of the entry, in its order. Throws when any of them can't be read. */
export function decodeRootEntry(entry: string, key: string): Record<string, unknown> {
  const stored: unknown = JSON.parse(entry)
  if (typeof stored !== 'object' || stored === null || Array.isArray(stored)) {
    throw new Error('The stored state is no record of slices')
  }
  return Object.fromEntries(Object.entries(stored).map(([name, text]) => [name, openMember(text, key)]))
}
