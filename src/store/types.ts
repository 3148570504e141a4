import type { ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit'
import type { RootState } from './reducer'

export type { RootState }

type NoExtra = Record<string, never>

export type AppDispatch = ThunkDispatch<RootState, NoExtra, UnknownAction>

/** A multi-step action; dispatching it gives its result. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, NoExtra, UnknownAction>
