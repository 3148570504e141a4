import { GasPriceCoefficient } from '@/types'

/** Seconds until a block probably takes the transaction. */
export const SPEED_MAP: Record<GasPriceCoefficient, number> = {
  [GasPriceCoefficient.REGULAR]: 40,
  [GasPriceCoefficient.MEDIUM]: 25,
  [GasPriceCoefficient.HIGH]: 15,
}
