/*
 * Defines the query for the release manifest of the running platform: its address, its shape and
 * how long it stays fresh. The schema is handed to the request and applied again by `select` to
 * whatever the cache holds, where a misfit becomes null.
 */
import { z } from 'zod'
import { HttpError, requestJson } from '@/chain/http'
import { RELEASES_URL } from '@/constants/settings'
import { isIOS } from '@/platform/os'

/**
 * Numbers parted by dots, one at least: "1.10" fits, "v1.2" and "1.2-beta" don't.
 */
const version = z.string().regex(/^\d+(\.\d+)*$/)
const manifestSchema = z.object({ major: version, latest: version })

/** `major` is the lowest version that should still run. */
export type ReleaseManifest = z.infer<typeof manifestSchema>

/** One restored from the device is no surer than one just fetched. */
export const readManifest = (manifest: unknown): ReleaseManifest | null =>
  manifestSchema.safeParse(manifest).data ?? null

async function fetchManifest({ signal }: { signal?: AbortSignal }): Promise<ReleaseManifest> {
  const address = `${RELEASES_URL}/releases/${isIOS() ? 'ios' : 'android'}/manifest.json`
  try {
    return await requestJson(address, manifestSchema, { signal })
  } catch (cause) {
    const status = cause instanceof HttpError ? cause.status : undefined
    // Only a failure with an HTTP status is reworded; others go on unchanged.
    throw status === undefined ? cause : new Error(`Manifest fetch failed (status ${status})`)
  }
}

const DAY = 24 * 60 * 60 * 1000

/**
 * With a shorter `gcTime` an unused manifest would be dropped while still fresh.
 */
export const manifestQuery = {
  queryKey: ['versionManifest'],
  queryFn: fetchManifest,
  select: readManifest,
  staleTime: DAY,
  gcTime: DAY,
  retry: 3,
}
