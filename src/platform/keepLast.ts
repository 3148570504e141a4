/** Hands each value to whoever follows. While nobody does, the last one waits. */
export function keepLast<T>() {
  let waiting: { value: T } | undefined
  let follower: ((value: T) => void) | undefined
  return {
    offer(value: T): void {
      if (follower) follower(value)
      else waiting = { value }
    },
    follow(follow: (value: T) => void): () => void {
      follower = follow
      const held = waiting
      waiting = undefined
      if (held) follow(held.value)
      return () => {
        if (follower === follow) follower = undefined
      }
    },
  }
}
