/*
 * Turns the raw parts of a dApp's request into the normalised form that the wallet shows and
 * signs, or refuses them. Size comes first: the raw values are counted while still unknown, and
 * only what passes is piped into the strict schema, so no costly check runs on a huge input.
 * Faulty essentials fail the parse, whereas faulty optional fields merely become undefined.
 */
import { z } from 'zod'
import { isAmount, LONGEST_WORD } from '@/chainkit/amount'
import { hexToBytes, toHexNumber } from '@/chainkit/hex'
import { typedData } from '@/chainkit/typedData'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import type { SigningOptions, TransactionOptions } from './DAppRequest'
import { areWithinLimits, MOST_CLAUSES, MOST_LETTERS } from './limits'

/** What isn't of the right kind counts as absent. */
const optional = <T extends z.ZodType>(schema: T) => schema.optional().catch(undefined)
const text = z.string().min(1)

const hexData = z
  .string()
  .nullish()
  .transform((data, context) => {
    // Absent, null and empty data all become '0x', the form for no data.
    const lower = (data || '0x').toLowerCase()
    try {
      // Called only because it throws on text that isn't hexadecimal; the bytes aren't used.
      hexToBytes(lower)
      return lower.startsWith('0x') ? lower : `0x${lower}`
    } catch {
      context.addIssue('No hexadecimal data')
      return z.NEVER
    }
  })

/**
 * The length is bounded before the conversion, so a text of endless digits is never converted. An
 * empty text counts as 0, and '1000' becomes '0x3e8'.
 */
const amount = z.union([z.string().max(LONGEST_WORD), z.number()]).transform((value, context) => {
  try {
    const read = toHexNumber(value || 0)
    if (isAmount(read)) return read
  } catch {
    // Refused below.
  }
  // Reached in both cases: the conversion threw, or its result is no amount.
  context.addIssue('No whole amount')
  return z.NEVER
})

/**
 * Null is allowed, but a missing recipient is not. The prefix is added if it is lacking, and
 * letters become lower case.
 */
const recipient = z
  .string()
  .refine(AddressUtils.isValid)
  .transform(to => `0x${to.replace(/^0x/i, '')}`.toLowerCase())
  .nullable()

interface RawClause {
  to?: unknown
  value?: unknown
  data?: unknown
  comment?: unknown
}

const clauses = (complete: (clause: RawClause) => RawClause) =>
  z
    .array(z.unknown())
    .min(1)
    .max(MOST_CLAUSES)
    // Only what is read of them counts: some libraries add the contract's whole interface to each.
    .transform((asked): unknown[] =>
      asked.map(clause => {
        // Object() turns null or undefined into an empty record, which can be taken apart without
        // an error. Its missing fields are then refused by the schema below.
        const { to, value, data, comment }: RawClause = Object(clause)
        return complete({ to, value, data, comment })
      }),
    )
    .refine(asked => areWithinLimits(asked))
    .pipe(z.array(z.object({ to: recipient, value: amount, data: hexData, comment: optional(z.string()) })))

/**
 * Takes clauses as they come, so one without a recipient or a value is refused.
 */
export const clausesSchema = clauses(clause => clause)

/** DApps outside of the browser leave out what a clause doesn't need. */
export const lenientClausesSchema = clauses(clause =>
  (clause.to ?? clause.data ?? null) === null
    ? clause
    : { ...clause, to: clause.to ?? null, value: clause.value ?? 0 },
)

const withinLimits = z.unknown().refine(value => areWithinLimits(value))

/** Hexadecimal text of any bytes. */
export const personalMessageSchema = withinLimits.pipe(
  z.string().refine(message => HexUtils.isValid(message) && HexUtils.removePrefix(message).length % 2 === 0),
)

/**
 * Only these two fields are counted and kept; others are dropped before the count.
 */
export const certificateSchema = z
  .object({ purpose: z.unknown(), payload: z.unknown() })
  .refine(({ purpose, payload }) => areWithinLimits(purpose, payload))
  .pipe(
    z.object({
      purpose: z.enum(['identification', 'agreement']),
      payload: z.object({ type: z.literal('text'), content: text }),
    }),
  )

const oneWord = z.string().max(LONGEST_WORD)

/**
 * The three parts share one budget, so none can be large at the cost of the others unnoticed.
 */
export const typedDataSchema = z
  .object({ domain: z.unknown(), types: z.unknown(), value: z.unknown() })
  .refine(({ domain, types, value }) => areWithinLimits(domain, types, value))
  .pipe(
    z.object({
      domain: z.object({
        name: z.string(),
        version: z.string(),
        chainId: z.union([oneWord, z.number()]),
        verifyingContract: oneWord.optional(),
        salt: oneWord.optional(),
      }),
      types: z.record(z.string(), z.array(z.object({ name: z.string(), type: z.string() }))),
      value: z.record(z.string(), z.unknown()),
    }),
  )
  .transform((data, context) => {
    try {
      // Drops the fields that the types don't describe, so that nothing is shown as signed that
      // isn't. It gets a limit of its own, because small types and values can still expand into a
      // long text.
      return { ...data, value: typedData.signedPart(data.types, data.value, MOST_LETTERS) }
    } catch {
      context.addIssue('Not to be signed')
      return z.NEVER
    }
  })

/** An account that can't be read is one that the wallet doesn't have: never the selected one in its place. */
const signer = z
  .unknown()
  .optional()
  .transform(value => {
    // These mean that no signer was named. Anything else is kept as text, so 5 becomes '5' and a
    // record its JSON, which then matches no account.
    if (value === undefined || value === null || value === '') return undefined
    // A record can make `String` fail.
    return typeof value === 'string' ? value : JSON.stringify(value)
  })

/** Fails only for options that are too large. */
export const signingOptionsSchema: z.ZodType<SigningOptions> = withinLimits.pipe(
  z.object({ signer }).catch({ signer: undefined }),
)

/** As above. */
export const transactionOptionsSchema: z.ZodType<TransactionOptions> = withinLimits.pipe(
  z
    .object({
      signer,
      gas: optional(z.coerce.number().int().positive()),
      dependsOn: optional(z.string().regex(/^0x[0-9a-f]{64}$/i)),
      delegator: optional(z.object({ url: text })),
      comment: optional(text),
    })
    .catch({ signer: undefined }),
)
