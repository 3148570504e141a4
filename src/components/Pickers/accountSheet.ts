import type { AccountWithDevice } from '@/types'

export type CardVersion = 'v1' | 'v2'

interface Situation {
  count: number
  cardVersion: CardVersion
  isSmallScreen: boolean
  isIOS: boolean
}

/** The height at which a sheet with that many accounts shows most of them and little else. */
export function accountSheetHeight({ count, cardVersion, isSmallScreen, isIOS }: Situation): string {
  if (count < 4) return '50%'
  if (count === 5 && !isSmallScreen) return isIOS ? '65%' : '55%'
  if (count < 6) return '75%'
  return cardVersion === 'v2' && count < 8 ? '80%' : '90%'
}

export interface AccountSection {
  title: string
  data: AccountWithDevice[]
}

/** One section for each wallet name; an account without a wallet stands under its own name. */
export function groupByWallet(accounts: readonly AccountWithDevice[]): AccountSection[] {
  const sections = new Map<string, AccountWithDevice[]>()
  for (const account of accounts) {
    const title = account.device?.alias ?? account.alias
    const data = sections.get(title)
    if (data) data.push(account)
    else sections.set(title, [account])
  }
  return Array.from(sections, ([title, data]) => ({ title, data }))
}
