import '@/platform/randomSource'
import { registerRootComponent } from 'expo'
import { App } from '@/app/App'
import { loadFonts } from '@/design/artwork/fonts'
import { keepSplash } from '@/platform/splash'

keepSplash().catch(() => {})
// The lock screen draws icons before the main view exists.
void loadFonts()
registerRootComponent(App)
