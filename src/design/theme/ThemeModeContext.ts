import { createContext } from 'react'
import { ThemeEnum } from '@/types'

/** The mode that the user chose. */
export const ThemeModeContext = createContext<ThemeEnum>(ThemeEnum.SYSTEM)
