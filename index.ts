/*
 * Loads the random source before other imports, then prepares and registers the app.
 */
import '@/platform/randomSource'
import { registerRootComponent } from 'expo'
import { App } from '@/app/App'
import { prepareStart } from '@/app/prepareStart'

prepareStart()
registerRootComponent(App)
