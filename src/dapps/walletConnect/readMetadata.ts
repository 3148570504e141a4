import { z } from 'zod'

const text = z.string().catch('')
const metadataSchema = z
  .object({
    name: text,
    url: text,
    description: z.string().optional().catch(undefined),
    icons: z.array(z.string()).optional().catch(undefined),
  })
  .catch({ name: '', url: '' })

/** What a dApp says about itself. The kit hands it on unread, and nothing but text can be drawn. */
export function readMetadata(metadata: unknown) {
  const { icons, ...read } = metadataSchema.parse(metadata)
  return { ...read, icon: icons?.[0] }
}
