import { z } from 'zod'
import { withoutLogin } from '@/platform/webAddress'
import { strangersText } from '@/utils/strangersText'

/** It stands above the message that is to be signed. */
const LONGEST_DESCRIPTION = 300
const LONGEST_ADDRESS = 2000
/** Icons can lie in their address. */
const LONGEST_ICON = 200_000

const text = (longest: number) => z.string().transform(value => strangersText(value, longest))
const metadataSchema = z
  .object({
    name: z
      .string()
      .transform(name => strangersText(withoutLogin(name)))
      .catch(''),
    // Half an address would lead elsewhere.
    url: z.string().max(LONGEST_ADDRESS).transform(withoutLogin).catch(''),
    description: text(LONGEST_DESCRIPTION).optional().catch(undefined),
    icons: z.array(z.unknown()).optional().catch(undefined),
  })
  .catch({ name: '', url: '' })
const iconSchema = z.string().max(LONGEST_ICON).optional().catch(undefined)

/** What a dApp says about itself. The kit hands it on unread, and nothing but text can be drawn. */
export function readMetadata(metadata: unknown) {
  const { icons, ...read } = metadataSchema.parse(metadata)
  return { ...read, icon: iconSchema.parse(icons?.[0]) }
}
