export type Tags = Record<string, string>

const LIMIT = 10

/** Apps of the DAO go by their ids there. */
export const isAppTag = (key: string): boolean => /^0x[0-9a-f]{64}$/i.test(key)

/** The news of all apps count as one: the user turns them on and off together. */
export function isLimitReached(tags: Tags): boolean {
  const keys = Object.keys(tags).filter(key => tags[key])
  const others = keys.filter(key => !isAppTag(key)).length
  return others + (keys.length > others ? 1 : 0) >= LIMIT
}
