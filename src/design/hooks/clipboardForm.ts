import { address } from '@/chainkit/address'

const SERVICE_NAME = /^[^\s/:]+\.qsk$/i

/** Addresses and their names read the same in any letter case; a phrase, key or link may not. */
export function clipboardForm(text: string): string {
  const trimmed = text.trim()
  return address.test(trimmed) || SERVICE_NAME.test(trimmed) ? text.toLowerCase() : text
}
