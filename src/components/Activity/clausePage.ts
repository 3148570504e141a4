import { LONGEST_WORD } from '@/chainkit/amount'
import type { TranslationFunctions } from '@/i18n'
import { ClauseType, type InterpretedClause } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'

export interface ClauseLine {
  title: string
  value: string
  /** What a press puts on the clipboard, and its name there. */
  copy?: { text: string; name: string }
}

const TYPES: Record<ClauseType, (LL: TranslationFunctions) => string> = {
  [ClauseType.TRANSFER]: LL => LL.CONNECTED_APP_token_transfer(),
  [ClauseType.CONTRACT_CALL]: LL => LL.CONNECTED_APP_contract_call(),
  [ClauseType.DEPLOY_CONTRACT]: LL => LL.CONNECTED_APP_deploy_contract(),
  [ClauseType.SWAP_QSK_FOR_TOKENS]: LL => LL.CONNECTED_APP_swap_qsk_for_tokens(),
  [ClauseType.SWAP_TOKENS_FOR_QSK]: LL => LL.CONNECTED_APP_swap_tokens_for_qsk(),
  [ClauseType.SWAP_TOKENS_FOR_TOKENS]: LL => LL.CONNECTED_APP_swap_tokens_for_tokens(),
}

export const clauseType = (type: ClauseType, LL: TranslationFunctions): string => TYPES[type](LL)

/** Every digit of an amount, in the way that the user reads numbers. */
export const wholeAmount = (amount: string, locale?: string): string =>
  BigNutils(amount).toTokenFormat_string(LONGEST_WORD, locale)

/** Where a swap goes is inside its data: the recipient alone would read as a payment. */
const NAMES_RECIPIENT: readonly ClauseType[] = [ClauseType.TRANSFER, ClauseType.CONTRACT_CALL]

/** What the page of one clause says. */
export function clausePage(
  { type, to, data, tokenSymbol, exactAmount }: InterpretedClause,
  LL: TranslationFunctions,
  locale?: string,
): ClauseLine[] {
  const lines: ClauseLine[] = [{ title: LL.TYPE(), value: clauseType(type, LL) }]
  if (to && NAMES_RECIPIENT.includes(type)) {
    const copy = { text: to, name: LL.COMMON_LBL_ADDRESS() }
    lines.push({ title: LL.TO(), value: AddressUtils.humanAddress(to), copy })
  }
  if (type !== ClauseType.TRANSFER) {
    const copy = { text: data, name: LL.COMMON_LBL_DATA() }
    lines.push({ title: LL.CONTRACT_DATA(), value: AddressUtils.humanAddress(data, 7, 9), copy })
  } else {
    if (exactAmount) lines.push({ title: LL.SEND_AMOUNT(), value: wholeAmount(exactAmount, locale) })
    if (tokenSymbol) lines.push({ title: LL.TOKEN_SYMBOL(), value: tokenSymbol })
  }
  return lines
}
