import { useEffect, useState } from 'react'
import * as Faces from '@/Assets/Fonts'
import type { typography } from '@/design/theme/typography'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { faceName } from './faceName'
import { loadFace as loadFile } from './loadFace'

type FaceName = keyof typeof typography.fontFamily

const fontTable: Readonly<Record<FaceName, number>> = {
  'Inter-Bold': Faces.Inter_Bold,
  'Inter-SemiBold': Faces.Inter_SemiBold,
  'Inter-Regular': Faces.Inter_Regular,
  'Inter-Light': Faces.Inter_Light,
  'Inter-Medium': Faces.Inter_Medium,
  'Mono-Extra-Bold': Faces.Mono_Extra_Bold,
  'Mono-Bold': Faces.Mono_Bold,
  'Mono-Regular': Faces.Mono_Regular,
  'Mono-Light': Faces.Mono_Light,
  'Rubik-Bold': Faces.Rubik_Bold,
  'Rubik-Regular': Faces.Rubik_Regular,
  'Rubik-SemiBold': Faces.Rubik_SemiBold,
  'Rubik-Medium': Faces.Rubik_Medium,
  'Rubik-Light': Faces.Rubik_Light,
  DesignSystemIcons: Faces.DesignSystemIcons,
}

let settled = false
let loading: Promise<void> | undefined

async function loadFace(name: string, source: number): Promise<void> {
  try {
    await loadFile(name, source)
  } catch (reason) {
    // The system's face stands in for it: a missing font is no reason for a blank app.
    error(ERROR_EVENTS.APP, `Font ${name} did not load: `, String(reason))
  }
}

/** Called with the program, since the lock screen draws icons before the main view exists. Never fails. */
export function loadFonts(): Promise<void> {
  loading ??= Promise.all(
    Object.entries(fontTable).map(([name, source]) => loadFace(faceName(name as FaceName), source)),
  ).then(() => {
    settled = true
  })
  return loading
}

/** True as soon as every face has either loaded or failed. */
export function useFontsSettled(): boolean {
  const [ready, setReady] = useState(settled)
  useEffect(() => {
    let mounted = true
    void loadFonts().then(() => mounted && setReady(true))
    return () => {
      mounted = false
    }
  }, [])
  return ready
}
