/** Time as the rules of this layer see it; tests pass their own. */
export interface Clock {
  now(): number
  wait(duration: number): Promise<void>
}

export const systemClock: Clock = {
  now: () => Date.now(),
  wait: duration => new Promise(resolve => setTimeout(resolve, duration)),
}
