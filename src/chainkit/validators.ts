import { z } from 'zod'
import { amountSchema } from './amount'

export class BadParameter extends Error {
  override readonly name = 'BadParameter'
}

/** Raises the message as it stands when the condition is false. */
function ensure(condition: boolean, message: string): asserts condition {
  if (!condition) throw new BadParameter(message)
}

/** The value, without the fields that its schema doesn't know; else an error that names the argument. */
function test<T>(value: unknown, schema: z.ZodType<T>, label: string): T {
  const result = schema.safeParse(value)
  if (result.success) return result.data
  const { path, message } = result.error.issues[0]
  throw new BadParameter(`${[label, ...path].join('.')}: ${message}`)
}

const hex = (digits: string, expected: string) =>
  z.string(`expected ${expected}`).regex(new RegExp(`^0x${digits}$`, 'i'), `expected ${expected}`)

const WHOLE = 'expected a whole number that is not negative'

export const validators = {
  test,
  ensure,
  address: hex('[0-9a-f]{40}', 'an address'),
  bytes32: hex('[0-9a-f]{64}', 'bytes32'),
  bytes: hex('([0-9a-f]{2})*', 'bytes'),
  /** Held as a number, and so only exact up to 2^53 - 1: far beyond any block, time or gas. */
  uint64: z.number(WHOLE).int(WHOLE).nonnegative(WHOLE),
  bigInt: z.union([z.bigint().nonnegative(), z.number().int().nonnegative(), amountSchema], WHOLE),
  optional: z.optional,
  nullable: z.nullable,
  list: z.array,
  record: z.object,
}
