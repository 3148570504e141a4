import { z } from 'zod'

const hex = z.string().regex(/^(0x)?([0-9a-f]{2})+$/i)

// Only the form is tested here: which ciphers and derivations can be opened is the reader's matter.
const schema = z.object({
  version: z.coerce.number().pipe(z.literal(3)),
  address: hex.nullish(),
  crypto: z.object({
    cipher: z.string(),
    cipherparams: z.object({ iv: hex }),
    ciphertext: hex,
    kdf: z.string(),
    kdfparams: z.record(z.string(), z.unknown()),
    mac: hex,
  }),
})

/** Files spell their field names in any letter case. */
function withLowerCaseNames(value: unknown): unknown {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name.toLowerCase(), withLowerCaseNames(field)]),
  )
}

export const Keystore = {
  /** True for a keystore record of version 3, whatever its cipher. */
  wellFormed: (record: unknown): boolean => schema.safeParse(withLowerCaseNames(record)).success,
}
