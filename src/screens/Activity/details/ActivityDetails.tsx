/*
 * Turns an activity and what is known of its transaction into rows of details, followed by a
 * carousel of what its clauses did. The fee and the transfer amount are worked out by hooks and
 * handed to `activityDetails`, which decides on the rows. Signed typed data has a view of its own
 * instead.
 */
import { useMemo } from 'react'
import { ClausesCarousel } from '@/components/Activity/ClausesCarousel'
import { TypedDataDetails } from '@/components/DApps/TypedDataDetails'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import { type Activity, type ActivityStatus, ActivityType, type Clause, type FungibleToken } from '@/types'
import { TransactionUtils } from '@/utils/TransactionUtils'
import { ActivityDetailItem } from './ActivityDetailItem'
import { activityDetails, hasOutcomes } from './activityDetails'
import { useGasFee, useTransferAmount } from './useAmounts'

type Props = {
  activity: Activity
  token?: FungibleToken
  status?: ActivityStatus
  /** The fee, in base units. */
  paid?: string
  clauses?: readonly Clause[]
  isLoading: boolean
}

/**
 * One shared array, since a new `[]` on each render would change the dependency of `useMemo` and
 * interpret the clauses anew every time.
 */
const NO_CLAUSES: readonly Clause[] = []

export function ActivityDetails({ activity, token, status, paid, clauses = NO_CLAUSES, isLoading }: Props) {
  const { LL } = useI18nContext()
  const fee = useGasFee(paid)
  const amount = useTransferAmount(activity, token)
  const tokens = useAppSelector(selectOfficialTokens)
  const outcomes = useMemo(() => TransactionUtils.interpretClauses(clauses, tokens), [clauses, tokens])
  const details = activityDetails(activity, { LL, isLoading, status, fee, amount })
  // This early return must stay below all the hooks, which React needs in the same order on every
  // render.
  if (activity.type === ActivityType.SIGN_TYPED_DATA) {
    return (
      <BaseView pt={8}>
        <TypedDataDetails typedData={activity.typedData} origin={activity.sender ?? ''} />
      </BaseView>
    )
  }
  // Titles serve as keys, so they must differ within one list. The last row has no border: of 5
  // rows, index 4 fails `index < 4`.
  return (
    <BaseView>
      {details.map((detail, index) => (
        <ActivityDetailItem key={detail.title} activityDetail={detail} border={index < details.length - 1} />
      ))}
      {hasOutcomes(activity) && outcomes.length > 0 ? (
        <BaseView py={16}>
          <ClausesCarousel clausesMetadata={outcomes} />
        </BaseView>
      ) : null}
    </BaseView>
  )
}
