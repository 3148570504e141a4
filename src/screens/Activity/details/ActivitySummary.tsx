/*
 * Draws the head of an activity's details as one of two cards, or as nothing. `useSwapSides` first
 * settles which token was paid and which was received, and the swap card is drawn only if the
 * caller says it is a swap and both tokens and both amounts are there. Otherwise the activity
 * falls through to the transfer card, which needs a sender.
 */
import { SwapCard } from '@/components/Tokens/SwapCard'
import { TransferCard } from '@/components/Transfer/TransferCard'
import { useAppSelector } from '@/store/hooks'
import { selectB4ltAddress, selectR3apAddress } from '@/store/selectors/tokenSelectors'
import { type Activity, ActivityType } from '@/types'

type Props = {
  activity: Activity
  isSwap: boolean
  onAddContactPress: (address: string) => void
  onAddCustomToken: (address: string) => void
}

function useSwapSides({ type, value, inputToken, inputValue, outputToken, outputValue }: Activity) {
  const r3ap = useAppSelector(selectR3apAddress)
  const b4lt = useAppSelector(selectB4ltAddress)
  switch (type) {
    // The two R3AP conversions take both tokens from the store and use the one `value` for both
    // sides, so a value of 5 reads as 5 paid and 5 received.
    case ActivityType.R3AP_SWAP_R3AP_TO_B4LT:
      return { paidToken: r3ap, paid: value, receivedToken: b4lt, received: value }
    case ActivityType.R3AP_SWAP_B4LT_TO_R3AP:
      return { paidToken: b4lt, paid: value, receivedToken: r3ap, received: value }
    default:
      return { paidToken: inputToken, paid: inputValue, receivedToken: outputToken, received: outputValue }
  }
}

/** Both sides of a swap, else who sent and who received. */
export function ActivitySummary({ activity, isSwap, onAddContactPress, onAddCustomToken }: Props) {
  // Called ahead of the returns below, since React needs the same hooks in the same order on each
  // render.
  const { paidToken, paid, receivedToken, received } = useSwapSides(activity)
  if (isSwap && paidToken && paid && receivedToken && received) {
    return (
      <SwapCard
        paidTokenAddress={paidToken}
        paidTokenAmount={paid}
        receivedTokenAddress={receivedToken}
        receivedTokenAmount={received}
        onAddCustomToken={onAddCustomToken}
      />
    )
  }
  if (!activity.from) return null
  return (
    <TransferCard
      fromAddress={activity.from}
      toAddresses={[...new Set(activity.to)]}
      hasWholeAddresses
      // A contract can claim any recipient, such as one that looks like a friend's.
      onAddContactPress={activity.isByOther ? undefined : onAddContactPress}
    />
  )
}
