import { z } from 'zod'

/** No amount is longer than 256 bits. To calculate with a far longer text would freeze the application. */
const AMOUNT = /^(0x[0-9a-f]{1,64}|[0-9]{1,78})$/i

/** An amount in base units from outside, as decimal or 0x-hex text. */
export const amountSchema = z.string().regex(AMOUNT)

export const isAmount = (text: string): boolean => AMOUNT.test(text)
