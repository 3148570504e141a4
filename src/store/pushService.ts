import { ONE_SIGNAL_APP_ID } from '@/constants/settings'
import type { PushService } from '@/platform/push'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

let started: Promise<PushService> | undefined

/** Loads and initialises the service once. After a failure the next one who needs it tries again. */
export function startPush(): Promise<PushService> {
  started ??= import('@/platform/push')
    .then(({ push }) => {
      push.initialize(ONE_SIGNAL_APP_ID)
      return push
    })
    .catch(cause => {
      started = undefined
      throw cause
    })
  return started
}

/** For calls that nobody waits for. */
export function tellPush(call: (push: PushService) => void): void {
  startPush()
    .then(call)
    .catch(cause => warn(ERROR_EVENTS.ONE_SIGNAL, cause))
}

export const getTags = async (): Promise<Record<string, string>> => (await startPush()).getTags()

/** Leaves the lists of what the user removed and visited as they are. */
export async function removeAllTags(): Promise<void> {
  const keys = Object.keys(await getTags())
  if (keys.length > 0) tellPush(push => push.removeTags(keys))
}
