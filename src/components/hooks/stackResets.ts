import { Routes } from '@/constants/routes'

type StackState = { index: number; routes: readonly { name: string }[] }
export type ResettableStack = typeof Routes.HOME | typeof Routes.NFTS

/** Screens that follow the selected account by themselves, and so may stay. */
const staying: Record<ResettableStack, readonly string[]> = {
  [Routes.HOME]: [Routes.HOME, Routes.WALLET_DETAILS],
  [Routes.NFTS]: [Routes.NFTS],
}

/** Whether the stack shows something of the account that is about to be left. */
export function needsReset(state: StackState, first: ResettableStack): boolean {
  const shown = state.routes[state.index]?.name
  return (
    state.routes.some(({ name }) => name === first) && shown !== undefined && !staying[first].includes(shown)
  )
}
