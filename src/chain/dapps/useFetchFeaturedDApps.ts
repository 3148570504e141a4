import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { z } from 'zod'
import { AppHubIndexUrl } from '@/constants/endpoints'
import { useAppDispatch } from '@/store/hooks'
import { setFeaturedDApps } from '@/store/slices/discoverySlice'
import { requestJson } from '../http'

const text = z.string().optional().catch(undefined)

const dappSchema = z.looseObject({
  id: text,
  name: z.string().trim().min(1),
  href: z.url({ protocol: /^https?$/ }),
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

/** Keeps the list of known dApps in step with the hub. Without an answer it stays as it was. */
export function useFetchFeaturedDApps() {
  const dispatch = useAppDispatch()
  const { data, isLoading, isFetching } = useQuery({
    queryKey: ['fetchFeaturedDApps'],
    queryFn: ({ signal }) => requestJson(AppHubIndexUrl, indexSchema, { signal }),
  })
  useEffect(() => {
    if (data) dispatch(setFeaturedDApps(data.filter(dapp => dapp.isNembraSupported)))
  }, [data, dispatch])
  return { isLoading, isFetching }
}
