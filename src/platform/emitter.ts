/**
 * Hands each value, synchronously, to those who listen at that moment.
 */
export interface Emitter<T> {
  emit(value: T): void
  subscribe(listener: (value: T) => void): () => void
}

export function createEmitter<T>(): Emitter<T> {
  const listeners = new Set<(value: T) => void>()
  return {
    emit: value => {
      // Walks a copy, so listeners may join or leave meanwhile.
      for (const listener of [...listeners]) listener(value)
    },
    subscribe: listener => {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
  }
}
