import { createContext } from 'react'

export type InAppLink = { title: string; url: string }

/** Opens a link inside the app. Without a browser of its own the app hands the link to the system. */
export const InAppLinkContext = createContext<((link: InAppLink) => void) | undefined>(undefined)
