import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { z } from 'zod'
import { AppHubIndexUrl } from '@/constants/endpoints'
import { withoutLogin } from '@/platform/webAddress'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectFeaturedDapps } from '@/store/selectors/discoverySelectors'
import { setFeaturedDApps } from '@/store/slices/discoverySlice'
import { requestJson } from '../http'

const text = z.string().optional().catch(undefined)

const dappSchema = z.looseObject({
  id: text,
  name: z.string().trim().min(1),
  href: z.url({ protocol: /^https?$/ }).transform(withoutLogin),
  desc: z.string().catch(''),
  tags: z.array(z.string()).optional().catch(undefined),
  createAt: z.union([z.number(), z.string()]).catch(0),
  isNembraSupported: z.boolean().catch(false),
  mossbayDaoId: text,
  iconUri: text,
  image: text,
})

/** An entry that can't be used takes no other with it. */
const indexSchema = z
  .array(z.unknown())
  .transform(entries => entries.flatMap(entry => dappSchema.safeParse(entry).data ?? []))

/** While there is no answer at all. */
const ASK_AGAIN_MS = 30_000

/**
 * Keeps the list of known dApps in step with the hub, for the screen on view. Without an answer it stays as it was.
 */
export function useFetchFeaturedDApps() {
  const dispatch = useAppDispatch()
  const isFocused = useIsFocused()
  const hasNone = useAppSelector(selectFeaturedDapps).length === 0
  const { data, isLoading, isFetching } = useQuery({
    queryKey: ['fetchFeaturedDApps'],
    queryFn: ({ signal }) => requestJson(AppHubIndexUrl, indexSchema, { signal }),
    // It asks again when the screen comes into view, if the answer is old or there was none.
    subscribed: isFocused,
    refetchInterval: ({ state }) => (state.data ? false : ASK_AGAIN_MS),
  })
  useEffect(() => {
    if (data) dispatch(setFeaturedDApps(data.filter(dapp => dapp.isNembraSupported)))
  }, [data, dispatch])
  const isUnknown = hasNone && !data
  return { isLoading: isLoading || isUnknown, isFetching: isFetching || isUnknown }
}
