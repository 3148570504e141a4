/** Keeps at most one of what `start` begins; `start` gives the operation that ends it. */
export function holdOne(start: () => () => void) {
  let end: (() => void) | undefined
  const stop = () => {
    end?.()
    end = undefined
  }
  return {
    start: () => {
      stop()
      end = start()
    },
    stop,
  }
}
