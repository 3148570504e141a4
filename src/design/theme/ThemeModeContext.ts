import { createContext } from 'react'
import type { ThemeEnum } from '@/types'

/** Draws a part of the tree in a mode of its own, whatever the user chose: galleries use it. */
export const ThemeModeContext = createContext<ThemeEnum | undefined>(undefined)
