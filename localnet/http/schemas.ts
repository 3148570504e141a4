/*
 * Checks and normalises request bodies: addresses and data become lower case, amounts become
 * bigint, and a clause gets defaults for the fields it leaves out. parseBody runs such a schema
 * and turns a failure into a 400 answer.
 */
import { z } from 'zod'
import { toBigInt } from '@/chainkit/hex'
import { HttpError } from './router'

export const addressSchema = z
  .string()
  .regex(/^0x[0-9a-f]{40}$/i)
  .transform(text => text.toLowerCase())

/** Hexadecimal or decimal text, or a whole number. */
export const amountSchema = z.union([z.string(), z.number()]).transform((value, context) => {
  // safeParse doesn't catch what a transform throws, so the failure has to become an issue here.
  try {
    return toBigInt(value)
  } catch {
    context.addIssue({ code: 'custom', message: 'not a whole amount' })
    return z.NEVER
  }
})

export const clauseSchema = z.object({
  to: addressSchema.nullish().transform(to => to ?? null),
  value: amountSchema.nullish().transform(value => value ?? 0n),
  data: z
    .string()
    .regex(/^0x([0-9a-f]{2})*$/i)
    .nullish()
    .transform(data => data?.toLowerCase() ?? '0x'),
})

/** The value, or an answer that says what is wrong with the request. */
export function parseBody<T extends z.ZodType>(schema: T, body: unknown): z.output<T> {
  const result = schema.safeParse(body)
  if (result.success) return result.data
  // An issue with the body itself has an empty path, which joins to an empty string. That is why
  // || stands here and not ??.
  const [issue] = result.error.issues
  throw new HttpError(400, `body: ${issue?.path.join('.') || 'request'}: ${issue?.message}`)
}
