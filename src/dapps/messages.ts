import { z } from 'zod'
import { isAmount } from '@/chainkit/amount'
import { hexToBytes, toHexNumber } from '@/chainkit/hex'
import { typedData } from '@/chainkit/typedData'
import { AddressUtils } from '@/utils/AddressUtils'
import type { SigningOptions, TransactionOptions } from './DAppRequest'

/** What isn't of the right kind counts as absent. */
const optional = <T extends z.ZodType>(schema: T) => schema.optional().catch(undefined)
const text = z.string().min(1)

const hexData = z
  .string()
  .nullish()
  .transform((data, context) => {
    const lower = (data || '0x').toLowerCase()
    try {
      hexToBytes(lower)
      return lower.startsWith('0x') ? lower : `0x${lower}`
    } catch {
      context.addIssue('No hexadecimal data')
      return z.NEVER
    }
  })

/** As many as 256 bits have. A longer text must not even be read: that alone could freeze the application. */
const MOST_DIGITS = 78

const amount = z.union([z.string().max(MOST_DIGITS), z.number()]).transform((value, context) => {
  try {
    const read = toHexNumber(value || 0)
    if (isAmount(read)) return read
  } catch {
    // Refused below.
  }
  context.addIssue('No whole amount')
  return z.NEVER
})

const recipient = z
  .string()
  .refine(AddressUtils.isValid)
  .transform(to => `0x${to.replace(/^0x/i, '')}`.toLowerCase())
  .nullable()

export const clausesSchema = z
  .array(z.object({ to: recipient, value: amount, data: hexData, comment: optional(z.string()) }))
  .min(1)

export const certificateSchema = z.object({
  purpose: z.enum(['identification', 'agreement']),
  payload: z.object({ type: z.literal('text'), content: text }),
})

const record = z.record(z.string(), z.unknown())

export const typedDataSchema = z
  .object({
    domain: z.object({
      name: z.string(),
      version: z.string(),
      chainId: z.union([z.string(), z.number()]),
      verifyingContract: z.string().optional(),
      salt: z.string().optional(),
    }),
    types: z.record(z.string(), z.array(z.object({ name: z.string(), type: z.string() }))),
    value: record,
  })
  .transform((data, context) => {
    try {
      return { ...data, value: typedData.signedPart(data.types, data.value) }
    } catch {
      context.addIssue('No primary type')
      return z.NEVER
    }
  })

/** An account that can't be read is one that the wallet doesn't have: never the selected one in its place. */
const signer = z
  .unknown()
  .optional()
  .transform(value => {
    if (value === undefined || value === null || value === '') return undefined
    // A record can make `String` fail.
    return typeof value === 'string' ? value : JSON.stringify(value)
  })

export const signingOptionsSchema: z.ZodType<SigningOptions> = z
  .object({ signer })
  .catch({ signer: undefined })

export const transactionOptionsSchema: z.ZodType<TransactionOptions> = z
  .object({
    signer,
    gas: optional(z.coerce.number().int().positive()),
    dependsOn: optional(z.string().regex(/^0x[0-9a-f]{64}$/i)),
    delegator: optional(z.object({ url: text })),
    comment: optional(text),
  })
  .catch({ signer: undefined })
