import { abi } from '@/chainkit/abi'
import { abis } from '@/constants/abis'
import type { Clause, FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { decodeArguments } from './decode'

const { R3apAbis, B4ltAbis } = abis.MossbayDao
const approve = new abi.Function(R3apAbis.approve)
const convertToB4LT = new abi.Function(B4ltAbis.convertToB4LT)
const convertToR3AP = new abi.Function(B4ltAbis.convertToR3AP)

type Target = Pick<FungibleToken, 'address'>
export interface DaoTokens {
  R3AP: Target
  B4LT: Target
}

const DECIMALS = 18

function baseUnits(amount: string): string {
  const units = BigNutils(amount).addTrailingZeros(DECIMALS).toBN
  if (!units.isInteger()) throw new Error(`Not an amount of the DAO's tokens: ${amount}`)
  return units.toFixed()
}

const callOf = (to: Target, data: string): Clause => ({ to: to.address, data, value: '0x0' })

/** The voting token's contract takes the reward tokens itself, so it gets an allowance of just as many. */
export function convertR3apClauses(amount: string, { R3AP, B4LT }: DaoTokens): Clause[] {
  const units = baseUnits(amount)
  return [callOf(R3AP, approve.encode([B4LT.address, units])), callOf(B4LT, convertToB4LT.encode([units]))]
}

export const convertB4ltClauses = (amount: string, { B4LT }: DaoTokens): Clause[] => [
  callOf(B4LT, convertToR3AP.encode([baseUnits(amount)])),
]

/** How much of the reward token the clause turns into the voting token, in base units; nothing for others. */
export function getConvertedR3ap(clause: Clause, b4ltAddress: string): string | undefined {
  if (!AddressUtils.compareAddresses(clause.to, b4ltAddress)) return undefined
  return decodeArguments(clause, B4ltAbis.convertToB4LT.inputs, convertToB4LT.signature)?.amount?.toString()
}
