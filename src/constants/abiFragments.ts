/**
 * Turns short text signatures into the JSON form of contract ABI entries. The functions helper
 * sends both parameter lists of a signature through parseParameters, while event splits its own
 * text because it must also find the indexed mark. Parameters are separated by exactly one comma
 * and one space, and their words by one space, so the spacing of a signature matters.
 */
export interface AbiParameter {
  readonly name: string
  readonly type: string
  readonly internalType?: string
  readonly indexed?: boolean
  readonly components?: readonly AbiParameter[]
}

export interface FunctionFragment {
  readonly type: 'function'
  readonly name: string
  readonly inputs: readonly AbiParameter[]
  readonly outputs: readonly AbiParameter[]
  readonly stateMutability: 'view' | 'nonpayable' | 'payable'
}

export interface EventFragment {
  readonly type: 'event'
  readonly name: string
  readonly anonymous: false
  readonly inputs: readonly AbiParameter[]
}

/** "uint256 amount, bool" and the like, or a list where a type needs more than its name. */
type Parameters = string | readonly AbiParameter[]
type Signature = readonly [
  inputs: Parameters,
  outputs: Parameters,
  mutability?: FunctionFragment['stateMutability'],
]

function parseParameters(list: Parameters): readonly AbiParameter[] {
  if (typeof list !== 'string') return list
  // Splitting an empty string would give one part, and so one parameter with an empty type.
  if (list === '') return []
  return list.split(', ').map(text => {
    // "address to" gives the type address and the name to; a lone "bool" keeps an empty name.
    const [type = '', name = ''] = text.split(' ')
    return { name, type, internalType: type }
  })
}

/** Function fragments under their names; reading functions need no third entry. */
export function functions<Name extends string>(
  signatures: Record<Name, Signature>,
): Record<Name, FunctionFragment> {
  const fragments: Partial<Record<Name, FunctionFragment>> = {}
  for (const name in signatures) {
    const [inputs, outputs, stateMutability = 'view'] = signatures[name]
    fragments[name] = {
      type: 'function',
      name,
      inputs: parseParameters(inputs),
      outputs: parseParameters(outputs),
      stateMutability,
    }
  }
  return fragments as Record<Name, FunctionFragment>
}

/** An indexed parameter is written "address indexed from". */
export function event(name: string, inputs: string): EventFragment {
  return {
    type: 'event',
    name,
    anonymous: false,
    inputs: inputs.split(', ').map(text => {
      const words = text.split(' ')
      const [type = ''] = words
      // In "address indexed from" the first word is the type and the last the name, so a parameter
      // needs both words.
      return { name: words.at(-1) ?? '', type, internalType: type, indexed: words.includes('indexed') }
    }),
  }
}
