/*
 * Turns the raw text of provider messages into checked values. Each reader parses JSON and then
 * the shape it needs, and throws if either fails. A Coinify context passes unchecked until
 * readDeposit takes it as a trade.
 */
import { z } from 'zod'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'

const coinbase = z.object({ data: z.object({ eventName: z.string() }) })
const transak = z.object({ event_id: z.string() })
const coinify = z.object({ event: z.string(), context: z.unknown().optional() })

const QSK_DECIMALS = 18
/**
 * Plain digits only: "1e5", "-1" and ".5" are refused.
 */
const DECIMAL = /^\d{1,30}(\.\d{1,30})?$/

/**
 * An amount must be above zero and fit the coin's 18 decimals: 1.5 becomes a whole number when
 * shifted by 18 places, while 19 decimals ending in 1 leave a fraction and fail.
 */
const trade = z.object({
  id: z.union([z.string(), z.number()]).optional(),
  transferIn: z.object({
    sendAmount: z
      .union([z.number().positive(), z.string().regex(DECIMAL)])
      .transform(amount => BigNutils(amount))
      .refine(
        amount => amount.isBiggerThan(0) && amount.clone().addTrailingZeros(QSK_DECIMALS).toBN.isInteger(),
      )
      .transform(amount => amount.toString),
    details: z.object({ account: z.string().refine(AddressUtils.isValid) }),
  }),
})

/** What a provider wants to be sent for a sale. */
export interface Deposit {
  address: string
  /** In whole coins, as plain decimal text. */
  amount: string
  tradeId?: string
}

export const readCoinbaseEvent = (text: string): string => coinbase.parse(JSON.parse(text)).data.eventName

export const readTransakEvent = (text: string): string =>
  transak.parse(JSON.parse(text)).event_id.replace(/^TRANSAK_/, '')

export const readCoinifyMessage = (text: string) => coinify.parse(JSON.parse(text))

/** Fails for a trade that can't be paid as it stands. */
export function readDeposit(context: unknown): Deposit {
  const { id, transferIn } = trade.parse(context)
  return { address: transferIn.details.account, amount: transferIn.sendAmount, tradeId: id?.toString() }
}
