import { askDeviceSpeed } from '@/components/hooks/useNavAnimation'
import { loadFonts } from '@/design/artwork/fonts'
import { checkDeviceIntegrity } from '@/platform/deviceIntegrity'
import { keepSplash } from '@/platform/splash'
import {
  CACHE_NFT_MEDIA_KEY,
  CACHE_NFT_METADATA_KEY,
  CACHE_THEME_KEY,
  prepareKeys,
} from '@/store/caches/openCache'

/** Begins what the first screen waits for, so that it goes on while the rest of the program loads. */
export function prepareStart(): void {
  prepareKeys([CACHE_THEME_KEY, CACHE_NFT_METADATA_KEY, CACHE_NFT_MEDIA_KEY])
  keepSplash().catch(() => {})
  // A phone that can't tell counts as sound.
  checkDeviceIntegrity().catch(() => {})
  void askDeviceSpeed()
  // The lock screen draws icons before the main view exists.
  void loadFonts()
}
