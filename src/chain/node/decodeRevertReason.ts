import { abi } from '@/chainkit/abi'

const selectorOf = (name: string, type: string) =>
  new abi.Function({ name, inputs: [{ name: '', type }] }).signature

const ERROR = selectorOf('Error', 'string')
const PANIC = selectorOf('Panic', 'uint256')

/** A readable reason from what a reverted clause returned; empty when it gave none. */
export function decodeRevertReason(data: string): string {
  const rest = `0x${data.slice(ERROR.length)}`
  try {
    if (data.startsWith(ERROR)) return String(abi.decodeParameter('string', rest))
    if (!data.startsWith(PANIC)) return ''
    const code = BigInt(String(abi.decodeParameter('uint256', rest)))
    return `Panic(0x${code.toString(16).padStart(2, '0')})`
  } catch {
    return ''
  }
}
