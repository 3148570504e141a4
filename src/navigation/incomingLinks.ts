import { getInitialLink, subscribeToLinks } from '@/platform/links'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

/** Whether the link was one for this follower. */
type Follower = (link: string) => boolean

const waiting = new Set<string>()
const followers = new Set<Follower>()
let isListening = false

function offer(link: string): void {
  if (![...followers].some(follow => follow(link))) waiting.add(link)
}

/** Hears every link from the start of the application on, the one that started it included. */
export function listenToLinks(): void {
  if (isListening) return
  isListening = true
  subscribeToLinks(offer)
  getInitialLink().then(
    link => link && offer(link),
    cause => warn(ERROR_EVENTS.UNIVERSAL_LINK, cause),
  )
}

/** Links that came while nobody could follow them, as when the wallet was locked, are offered at once. */
export function followLinks(follow: Follower): () => void {
  followers.add(follow)
  for (const link of [...waiting]) if (follow(link)) waiting.delete(link)
  return () => {
    followers.delete(follow)
  }
}
