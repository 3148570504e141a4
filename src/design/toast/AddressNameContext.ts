import { createContext } from 'react'

/** A hook that gives an address's name in the name service, or nothing. It must stay the same function. */
export type UseAddressName = (address: string) => string | undefined

/** The name service is asked through the app's network layer, which toasts know nothing of. */
export const AddressNameContext = createContext<UseAddressName>(() => undefined)
