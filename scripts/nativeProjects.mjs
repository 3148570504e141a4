/** Makes both native projects and reads in them what only a phone, or a store, would miss. */
import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import path from 'node:path'
import { bin, root } from './prepare.mjs'

/**
 * Goes into prebuild through the environment and is looked for again in the generated Xcode
 * project, which shows whether the setting arrived there.
 */
const TEAM = 'AB12CD34EF'

const { status } = spawnSync(bin('expo'), ['prebuild', '--no-install', '--clean'], {
  cwd: root,
  stdio: 'inherit',
  env: { ...process.env, EXPO_PUBLIC_APPLE_TEAM_ID: TEAM },
})
// The status is null when the command could not start or was killed, so that ends the script too.
if (status !== 0) process.exit(1)

const read = file => readFileSync(path.join(root, file), 'utf8')
const project = read('ios/Nembra.xcodeproj/project.pbxproj')
/**
 * Collects each value assigned to a build setting, quoted or not: `IPHONEOS_DEPLOYMENT_TARGET =
 * 15.1;` gives `15.1`.
 */
const valuesOf = name =>
  [...project.matchAll(new RegExp(`\\b${name} = "?([^";]*)`, 'g'))].map(([, value]) => value)
/**
 * Each build configuration with a bundle identifier counts once. With four of them the team must
 * be listed four times, so a configuration without a team shows up as a shorter list.
 */
const targets = valuesOf('PRODUCT_BUNDLE_IDENTIFIER').length

/**
 * Each key is the message to print and each value is true when that fault is present; only those
 * entries are kept.
 */
const faults = Object.entries({
  'a page that records a video ends the iOS app':
    !/<key>NSMicrophoneUsageDescription<\/key>\s*<string>[^<]/.test(read('ios/Nembra/Info.plist')),
  'a target of the iOS project has no team, or another':
    valuesOf('DEVELOPMENT_TEAM').join() !== Array(targets).fill(TEAM).join(),
  'the targets of the iOS project are for different versions':
    new Set(valuesOf('IPHONEOS_DEPLOYMENT_TARGET')).size !== 1,
  'the Android release asks to display over other apps': !/SYSTEM_ALERT_WINDOW" tools:node="remove"/.test(
    read('android/app/src/main/AndroidManifest.xml'),
  ),
  'Arabic and Hebrew phones mirror the layout, and the recovery phrase reads backwards':
    !/<key>ExpoLocalization_supportsRTL<\/key>\s*<false\/>/.test(read('ios/Nembra/Info.plist')) ||
    !/"ExpoLocalization_supportsRTL"[^>]*>false</.test(read('android/app/src/main/res/values/strings.xml')),
}).filter(([, isFault]) => isFault)
for (const [fault] of faults) console.error(`✗ ${fault}`)
process.exit(faults.length ? 1 : 0)
