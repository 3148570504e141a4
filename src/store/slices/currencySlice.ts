/*
 * Holds the list of available currencies, empty until an update fills it.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

export interface CurrencyState {
  availableCurrencies: string[]
}

export const initialCurrencyState: CurrencyState = { availableCurrencies: [] }

export const CurrencySlice = createSlice({
  name: 'currencies',
  initialState: initialCurrencyState,
  reducers: {
    // Takes a whole state, where `updateAvailableCurrencies` takes just the list; the payload
    // becomes the new state as it is.
    updateCurrency: (_state, { payload }: PayloadAction<CurrencyState>) => payload,
    updateAvailableCurrencies: (state, { payload }: PayloadAction<string[]>) => {
      state.availableCurrencies = payload
    },
    resetCurrencyState: () => initialCurrencyState,
  },
})

export const { updateCurrency, updateAvailableCurrencies, resetCurrencyState } = CurrencySlice.actions
