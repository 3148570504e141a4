import { z } from 'zod'
import type { NftMetadata } from '@/types'
import { LONGEST_DESCRIPTION, strangersText } from '@/utils/strangersText'

/** A value can be a sentence. */
const LONGEST_TRAIT = 200
const MOST_TRAITS = 100

const text = (longest?: number) =>
  z.union([z.string(), z.number().transform(String)]).transform(value => strangersText(value, longest))

const trait = z.object({
  trait_type: text(),
  value: z.union([text(LONGEST_TRAIT), z.boolean().transform(String)]),
})

/** A trait of the wrong kind costs only itself. */
const traits = z
  .array(z.unknown())
  .transform(entries => entries.flatMap(entry => trait.safeParse(entry).data ?? []).slice(0, MOST_TRAITS))

/** Milliseconds, also as text, or a date as people write it. */
const date = z
  .union([z.number(), z.string()])
  .transform(value => new Date(Number.isNaN(Number(value)) ? value : Number(value)).getTime())
  .refine(time => !Number.isNaN(time))

const amount = z.union([z.number(), z.string().min(1).transform(Number)]).refine(Number.isFinite)

const kinds = {
  name: text(),
  description: text(LONGEST_DESCRIPTION),
  image: z.string().trim().min(1),
  attributes: traits,
  edition: text(),
  external_url: z.string().regex(/^https?:\/\//i),
  date,
  rank: text(),
  rarity: amount,
  scores: traits,
}

/**
 * What the wallet shows of a document that anybody can have written. Keys count in any letter case, a field of
 * the wrong kind is left out. Nothing for anything but a record.
 */
export function readMetadata(document: unknown): NftMetadata | undefined {
  if (typeof document !== 'object' || document === null || Array.isArray(document)) return undefined
  const fields = new Map(Object.entries(document).map(([key, value]) => [key.toLowerCase(), value]))
  return Object.fromEntries(
    Object.entries(kinds).flatMap(([key, kind]) => {
      const { success, data } = kind.safeParse(fields.get(key))
      return success ? [[key, data]] : []
    }),
  )
}
