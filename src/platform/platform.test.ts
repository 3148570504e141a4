/*
 * Checks the platform modules against the simulated phone: a test sets fields of `browserDevice`,
 * calls a module, then compares the result or what the device recorded. Key derivation is held
 * against results from elsewhere instead. The device is one shared object, so a test sets the
 * answers it depends on, and subscriptions are stopped before their test ends so that they hear
 * nothing of later ones.
 */
import { scryptSync } from 'node:crypto'
import { describe, expect, it } from 'vitest'
import { AppStateType } from '@/types'
import { getAppState, subscribeToAppState } from './appState'
import { AuthenticationFailure } from './authenticationFailure'
import { biometrics } from './biometrics'
import { browserDevice } from './browser/device'
import { keychain } from './keychain'
import { openStore } from './keyValueStore'
import { pbkdf2Sha512, randomBytes, scrypt } from './nativeCrypto'
import { isAndroid, isIOS } from './os'
import { hideToast, showErrorToast, showWarningToast, subscribeToToasts } from './toast'
import { randomUUID } from './uuid'

const utf8 = (text: string) => new TextEncoder().encode(text)
const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex')

describe('key derivation', () => {
  it('agrees with published vectors and another implementation', async () => {
    // RFC 7914, section 12
    expect(hex(await scrypt(utf8('password'), utf8('NaCl'), { N: 1024, r: 8, p: 16, dkLen: 64 }))).toBe(
      'fdbabe1c9d3472007856e7190d01e9fe7c6ad7cbc8237830e77376634b3731622eaf30d92e22a3886ff109279d9830dac727afb94a83ee6d8360cbdfa2cc0640',
    )
    const pin = await scrypt(utf8('012345'), utf8('salt'), { N: 16384, r: 8, p: 1, dkLen: 32 })
    // Node refuses scrypt above 32 MB unless told otherwise; this cost needs 128 * 8 * 16384
    // bytes, 16 MB, so no `maxmem` is passed.
    expect(hex(pin)).toBe(scryptSync('012345', 'salt', 32, { N: 16384, r: 8, p: 1 }).toString('hex'))
    // BIP-39: "abandon" eleven times and "about", passphrase TREZOR
    const phrase = `${'abandon '.repeat(11)}about`
    // BIP-39 salts with the word "mnemonic" followed directly by the passphrase, hence the joined
    // text.
    expect(hex(await pbkdf2Sha512(utf8(phrase), utf8('mnemonicTREZOR'), 2048, 64))).toBe(
      'c55257c360c07c72029aebc1b53c05ed0362ada38ead3e3e9efa3708e53495531f09a6987599d18264c1e1c92f2cf141630c7a3c4ab7c81b2f001698e7463b04',
    )
  })

  it('lets the screen move while it works', async () => {
    let frames = 0
    // The timer fires only when the derivation gives up the thread. A scrypt that ran in one go
    // would leave `frames` at 0.
    const timer = setInterval(() => {
      frames += 1
    }, 1)
    await scrypt(utf8('1'), utf8('2'), { N: 16384, r: 8, p: 1, dkLen: 32 })
    clearInterval(timer)
    expect(frames).toBeGreaterThan(2)
  })

  it('draws random bytes beyond the browser limit of one call', () => {
    // 70,000 bytes take two calls, of 65,536 and 4,464. The last 64 come from the second; had it
    // been left out they would all be zero and the set would hold one value.
    expect(new Set(randomBytes(70_000).slice(-64)).size).toBeGreaterThan(10)
    expect(randomUUID()).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/)
  })
})

describe('key-value store', () => {
  it('keeps instances apart and shares one instance between its users', () => {
    const first = openStore('first')
    // The second name begins with the first, so a `clearAll` that matched keys by the bare name
    // would empty this store too.
    const other = openStore('first_and_more')
    first.set('a', '1')
    other.set('a', '2')
    expect(openStore('first').getString('a')).toBe('1')
    first.clearAll()
    expect(first.getAllKeys()).toEqual([])
    expect(other.getString('a')).toBe('2')
    other.delete('a')
    expect(other.contains('a')).toBe(false)
  })
})

describe('keychain of the simulated phone', () => {
  it('asks for every read of a protected item and says why it failed', async () => {
    await keychain.set('open', 'x')
    await keychain.set('guarded', 'y', { isProtected: true })
    browserDevice.biometric = 'face'
    // Prompts are counted from here, as earlier reads may have raised the number. The two reads
    // below may add only one, for the guarded item.
    const before = browserDevice.biometricPrompts
    expect(await keychain.get('open')).toBe('x')
    expect(await keychain.get('guarded')).toBe('y')
    expect(browserDevice.biometricPrompts).toBe(before + 1)

    browserDevice.biometricAnswer = 'cancel'
    await expect(keychain.get('guarded')).rejects.toMatchObject({ reason: 'cancelled' })
    browserDevice.biometricAnswer = 'too-many-attempts'
    await expect(keychain.get('guarded')).rejects.toBeInstanceOf(AuthenticationFailure)

    // The passcode opens the item when the last face is gone, but no biometric prompt.
    browserDevice.biometricAnswer = 'accept'
    browserDevice.biometric = 'none'
    expect(await keychain.get('guarded')).toBe('y')
    expect(await biometrics.prompt({ cancelLabel: 'Cancel', allowsPasscode: false })).toEqual({
      success: false,
      error: 'not_enrolled',
    })
    await keychain.delete('guarded')
    // Deleting what is already gone must pass quietly, and reading it gives null rather than a
    // failure.
    await keychain.delete('guarded')
    expect(await keychain.get('guarded')).toBeNull()
  })
})

describe('application state', () => {
  it('passes through "inactive" on an iPhone, both ways', () => {
    const seen: AppStateType[] = []
    const stop = subscribeToAppState(state => seen.push(state))
    browserDevice.platform = 'ios'
    expect([isIOS(), isAndroid()]).toEqual([true, false])
    browserDevice.leave()
    browserDevice.comeBack()
    browserDevice.platform = 'android'
    browserDevice.leave()
    browserDevice.comeBack()
    stop()
    const { ACTIVE, INACTIVE, BACKGROUND } = AppStateType
    // Four states come from the iPhone's round trip and two from Android's, which goes straight to
    // the background and straight back.
    expect(seen).toEqual([INACTIVE, BACKGROUND, INACTIVE, ACTIVE, BACKGROUND, ACTIVE])
    expect(getAppState()).toBe(ACTIVE)
  })
})

describe('toasts', () => {
  it('reach the host with their time, an error with its haptic', () => {
    const seen: unknown[] = []
    const stop = subscribeToToasts(request => seen.push(request))
    showErrorToast({ text1: 'No' })
    hideToast()
    stop()
    expect(seen).toEqual([{ type: 'error', options: { text1: 'No', visibilityTime: 4000 } }, 'hide'])
    // The whole list is compared, so it must be empty before this test, and hiding a toast must
    // add no haptic.
    expect(browserDevice.haptics).toEqual(['Error'])
  })

  it('are withdrawn one by one: none takes a later one with it', () => {
    const seen: unknown[] = []
    const withdrawFirst = showWarningToast({ text1: 'First' })
    const withdrawSecond = showWarningToast({ text1: 'Second' })
    // Subscribed only after both toasts were shown, so `seen` holds nothing but withdrawals.
    const stop = subscribeToToasts(request => seen.push(request))
    withdrawFirst()
    // The second toast has taken the first one's place, so withdrawing the first must send no
    // 'hide', which would remove the second.
    expect(seen).toEqual([])
    withdrawSecond()
    stop()
    expect(seen).toEqual(['hide'])
  })
})
