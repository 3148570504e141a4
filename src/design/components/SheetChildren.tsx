import { memo, type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { createEmitter } from '@/platform/emitter'

export type SheetContent<Data> = ReactNode | ((data?: Data) => ReactNode)

type Source<Data> = {
  read: () => SheetContent<Data>
  write: (content: SheetContent<Data>) => void
  subscribe: (listener: () => void) => () => void
}

function createSource<Data>(content: SheetContent<Data>): Source<Data> {
  const changes = createEmitter<void>()
  let latest = content
  return {
    read: () => latest,
    write(next) {
      if (next === latest) return
      latest = next
      changes.emit()
    },
    subscribe: changes.subscribe,
  }
}

/**
 * The sheet widget draws its content elsewhere and a moment after its owner. A text field whose value came
 * that late would take back what was just typed, so the content travels past it, in the owner's own update.
 */
export function useSheetContent<Data>(content: SheetContent<Data>): Source<Data> {
  const [source] = useState(() => createSource(content))
  useLayoutEffect(() => source.write(content))
  return source
}

type Props<Data> = { source: Source<Data>; data?: Data }

function Content<Data>({ source, data }: Props<Data>) {
  const content = useSyncExternalStore(source.subscribe, source.read, source.read)
  return typeof content === 'function' ? content(data) : content
}

export const SheetChildren = memo(Content) as typeof Content
