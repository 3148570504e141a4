import { z } from 'zod'

/** The letters of 256 bits, written as a number. To calculate with a far longer text would freeze the application. */
export const LONGEST_WORD = 78

const AMOUNT = new RegExp(`^(0x[0-9a-f]{1,64}|[0-9]{1,${LONGEST_WORD}})$`, 'i')

/** An amount in base units from outside, as decimal or 0x-hex text. */
export const amountSchema = z.string().regex(AMOUNT)

export const isAmount = (text: string): boolean => AMOUNT.test(text)
