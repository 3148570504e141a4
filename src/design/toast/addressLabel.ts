import { AddressUtils } from '@/utils/AddressUtils'
import { FormattingUtils } from '@/utils/FormattingUtils'

type Known = { accountAlias?: string; name?: string }

const shorten = (text: string) => FormattingUtils.formatAlias(text, 18, 6, 8)

/** A name that everyone sees goes before the alias that only this phone knows. */
export function addressLabel(address: string, { accountAlias, name }: Known): string {
  const known = name || accountAlias
  return known ? shorten(known) : AddressUtils.humanAddress(address)
}
