import { useEffect } from 'react'
import { createEmitter } from '@/platform/emitter'
import { useAppDispatch } from '@/store/hooks'
import { removeActivity } from '@/store/slices/activitiesSlice'

const ids = new Set<string>()
const refused = createEmitter<string>()

/** The refusal may come when the wallet has locked: whichever state is opened next forgets the record then. */
export function noteRefused(txId: string): void {
  ids.add(txId)
  refused.emit(txId)
}

/** Removes the records of transactions that the chain will never have. */
export function useForgetRefused(): void {
  const dispatch = useAppDispatch()
  useEffect(() => {
    if (ids.size > 0) dispatch(removeActivity([...ids]))
    return refused.subscribe(txId => dispatch(removeActivity([txId])))
  }, [dispatch])
}
