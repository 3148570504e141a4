/*
 * Lists the pending transactions, with txId as their identity: adding one that is listed or
 * removing one that is not changes nothing.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

export interface PendingTransaction {
  txId: string
  /** What the transaction sends: an NFT's id or a token's address. */
  id: string
}

export interface PendingState {
  pendingTransactions: PendingTransaction[]
}

const initialPendingState: PendingState = { pendingTransactions: [] }

/**
 * Gives -1 for an unknown id. Callers must test for that before splicing, because splice(-1, 1)
 * would take out the last entry.
 */
const indexOf = (state: PendingState, txId: string) =>
  state.pendingTransactions.findIndex(pending => pending.txId === txId)

export const PendingSlice = createSlice({
  name: 'pending',
  initialState: initialPendingState,
  reducers: {
    setPendingTransaction: (state, { payload }: PayloadAction<PendingTransaction>) => {
      // The first entry for a txId stays, even if the second names another id.
      if (indexOf(state, payload.txId) < 0) state.pendingTransactions.push(payload)
    },
    removePendingTransaction: (state, { payload }: PayloadAction<{ txId: string }>) => {
      const index = indexOf(state, payload.txId)
      if (index >= 0) state.pendingTransactions.splice(index, 1)
    },
    resetPendingState: () => initialPendingState,
  },
})

export const { setPendingTransaction, removePendingTransaction, resetPendingState } = PendingSlice.actions
