/*
 * Adds two one-to-one conversions to the voting token's ordinary contract. Reward tokens paid in
 * stay at this contract's own address and are paid out from there on the way back; calls that the
 * conversions don't know fall through to the token.
 */
import { type Call, type Contract, defineContract, Revert } from '../chain/contract'
import { mintToken, moveToken, spendAllowance, type TokenInfo, Transfer, tokenContract } from './token'

const NOBODY = `0x${'0'.repeat(40)}`

/** The voting token: made by locking as many reward tokens, and turned back into them. */
export function votingTokenContract(voting: TokenInfo, reward: TokenInfo): Contract {
  const token = tokenContract(voting)
  const conversion = defineContract({
    'convertToB4LT(uint256)': (call, amount: bigint) => {
      // The reward token sees this contract, not the account, as the one who spends.
      spendAllowance({ ...call, caller: call.address }, reward, call.caller, amount)
      moveToken(call.state, reward, call.caller, call.address, amount)
      mintToken(call.state, voting, call.caller, amount)
      // This transfer is of the reward token, so the copied call bears that token's address.
      Transfer.emit({ ...call, address: reward.address }, call.caller, call.address, amount)
      Transfer.emit(call, NOBODY, call.caller, amount)
      call.interpret(conversionOf('R3AP_SWAP_R3AP_TO_B4LT', reward, voting, amount))
    },
    'convertToR3AP(uint256)': (call, amount: bigint) => {
      // Comes first, so a caller short of voting tokens fails before any reward tokens are paid
      // out.
      burn(call, voting, amount)
      moveToken(call.state, reward, call.address, call.caller, amount)
      Transfer.emit(call, call.caller, NOBODY, amount)
      Transfer.emit({ ...call, address: reward.address }, call.address, call.caller, amount)
      call.interpret(conversionOf('R3AP_SWAP_B4LT_TO_R3AP', voting, reward, amount))
    },
  })
  return {
    cost: data => Math.max(token.cost(data), conversion.cost(data)),
    run: (call, data) => (conversion.knows(data) ? conversion : token).run(call, data),
    knows: data => conversion.knows(data) || token.knows(data),
  }
}

/**
 * The move checks the balance, which minting doesn't; the negative mint then takes the tokens off
 * the zero address and lowers the supply. Burning 5 leaves the caller and the supply 5 lower.
 */
function burn(call: Call, token: TokenInfo, amount: bigint): void {
  if (amount === 0n) throw new Revert('nothing to convert')
  moveToken(call.state, token, call.caller, NOBODY, amount)
  mintToken(call.state, token, NOBODY, -amount)
}

const conversionOf = (eventName: string, input: TokenInfo, output: TokenInfo, amount: bigint) => ({
  eventName,
  inputToken: input.address,
  outputToken: output.address,
  inputValue: amount.toString(),
  outputValue: amount.toString(),
})
