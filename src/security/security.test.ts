/*
 * Tests the parts of the vault that need no whole phone: the stored state entry, the tracking of
 * absences, the biometrics watcher and the choice of display names. App states are fed in by hand,
 * and a mocked clock or stub queries stand in for the device. The cases share no state except the
 * constants and the failing queries at the end.
 */
import { describe, expect, it, vi } from 'vitest'
import { AuthenticationFailure } from '@/platform/authenticationFailure'
import { openStore } from '@/platform/keyValueStore'
import { AppStateType, AuthenticationType, SecurityLevelType } from '@/types'
import { Absence } from './Absence'
import { BiometricErrors } from './BiometricErrors'
import { BiometricsWatcher } from './BiometricsWatcher'
import { migrateState, prune } from './moveState'
import { decodeRootEntry, encodeRootEntry, openMember, ROOT_ENTRY } from './rootEntry'
import { chooseBiometricText } from './useBiometricType'
import { getWalletSecurityKind } from './useWalletSecurity'

const { ACTIVE, INACTIVE, BACKGROUND } = AppStateType
const { NONE, SECRET, BIOMETRIC } = SecurityLevelType

describe('the stored state entry', () => {
  const tree = {
    devices: [{ alias: 'Über "Wallet"' }],
    accounts: { selected: '0xabc' },
    _persist: { version: 22 },
  }

  it('moves under a new key, replaces an older root and takes nothing else along', () => {
    const [from, to] = [openStore('from'), openStore('to')]
    from.set(ROOT_ENTRY, encodeRootEntry(tree, 'a'))
    from.set('persist:nft', '{}')
    to.set(ROOT_ENTRY, 'older')
    migrateState({ onboardingStorage: from, encryptedStorage: to, onboardingKey: 'a', encryptionKey: 'b' })
    prune(from)
    expect(decodeRootEntry(to.getString(ROOT_ENTRY) ?? '', 'b')).toEqual(tree)
    // The values must not show in the stored text, but the member names, such as `accounts`, do
    // stay readable.
    expect(to.getString(ROOT_ENTRY)).not.toMatch(/alias|0xabc/)
    // Pruning empties the source entirely, so `persist:nft` is gone from there although it was
    // never copied.
    expect([from.getAllKeys(), to.getAllKeys()]).toEqual([[], [ROOT_ENTRY]])
    // With the source pruned, a second run fails before it writes, which leaves the moved copy
    // untouched.
    const again = { onboardingStorage: from, encryptedStorage: to, onboardingKey: 'a', encryptionKey: 'b' }
    expect(() => migrateState(again)).toThrow('No persist:root found in onboarding storage')
  })

  it('has its members as quoted hexadecimal texts, and names why one is unreadable', () => {
    // Parsing the entry takes off one layer only: each member is still a text with quotes around
    // its digits.
    const stored: Record<string, string> = JSON.parse(encodeRootEntry(tree, 'a'))
    expect(stored.accounts).toMatch(/^"[0-9a-f]+"$/)
    // The inner parse strips those quotes; single quotes and a `0x` prefix are then added, and
    // `openMember` has to drop both.
    expect(openMember(`'0x${JSON.parse(stored.accounts)}'`, 'a')).toEqual(tree.accounts)
    expect(() => openMember({}, 'a')).toThrow('Expected outbound state to be a string.')
    // A failing decryption and one that yields an empty text end in the same message.
    expect(() => openMember('00', 'a')).toThrow('Could not decrypt state.')
  })
})

describe('an absence', () => {
  it.each([
    [
      [BACKGROUND, ACTIVE],
      ['left', 'back after 7'],
    ],
    [
      [BACKGROUND, BACKGROUND, ACTIVE, ACTIVE],
      ['left', 'back after 7'],
    ],
    [
      [INACTIVE, BACKGROUND, INACTIVE, ACTIVE],
      ['left', 'back after 7'],
    ],
    [[INACTIVE, ACTIVE], []],
  ])('by way of %j is %j', (way, expected) => {
    // The clock stands at 1000 until the first ACTIVE sets it to 1007, hence the 7 in the
    // expectations. Repeated states must not report twice, and INACTIVE without BACKGROUND is no
    // absence.
    const clock = vi.spyOn(Date, 'now').mockReturnValue(1000)
    const seen: string[] = []
    const absence = new Absence({
      onLeave: () => seen.push('left'),
      onReturn: awayMs => seen.push(`back after ${awayMs}`),
    })
    for (const state of way) {
      if (state === ACTIVE) clock.mockReturnValue(1007)
      absence.onAppState(state)
    }
    // Restored before the check, so that a failing case doesn't leave the mocked clock to the next
    // one.
    clock.mockRestore()
    expect(seen).toEqual(expected)
  })
})

describe('biometrics', () => {
  it('reads the device at first and after each return from the background, and survives a failure', async () => {
    let level = BIOMETRIC
    let reads = 0
    const watcher = new BiometricsWatcher({
      getDeviceEnrolledLevel: async () => {
        // Counted before the possible throw, so a failed read shows up in `reads` too.
        reads += 1
        if (level === NONE) throw new Error('The sensor is away')
        return level
      },
      getDeviceHasHardware: async () => true,
      getIsDeviceEnrolled: async () => level === BIOMETRIC,
      getBiometricTypeAvailable: async () => AuthenticationType.FINGERPRINT,
    })
    const go = async (...states: AppStateType[]) => {
      // Awaiting each state lets the read that it starts finish before the next state arrives.
      for (const state of states) await watcher.onAppState(state)
    }
    await go(INACTIVE)
    expect(watcher.getRecord()).toBeUndefined()
    // The second ACTIVE follows a mere INACTIVE, so the count stays at 1.
    await go(ACTIVE, INACTIVE, ACTIVE)
    const first = watcher.getRecord()
    expect([reads, first?.accessControl]).toEqual([1, true])
    level = NONE
    await go(INACTIVE, BACKGROUND, INACTIVE, ACTIVE)
    // The device was asked a second time and failed; the earlier record stays in force.
    expect([reads, watcher.getRecord()]).toEqual([2, first])
    level = SECRET
    await go(BACKGROUND, ACTIVE)
    expect(watcher.getRecord()?.accessControl).toBe(false)

    // With no earlier record to keep, a failure yields one that says biometrics are unusable.
    const failing = new BiometricsWatcher(brokenQueries)
    await failing.onAppState(ACTIVE)
    expect(failing.getRecord()).toMatchObject({ accessControl: false, isDeviceEnrolled: false })
  })

  it('tells failures by their type alone', () => {
    const cancelled = new AuthenticationFailure('cancelled', 'E_AUTH_CANCELED')
    const locked = new AuthenticationFailure('too-many-attempts', 'E_BIOMETRIC_LOCKOUT')
    // The digits in its message and code must not make it pass for either kind of failure.
    const other = Object.assign(new Error('Failed at 13:10, error 7'), { code: '13' })
    const all = [cancelled, locked, other, undefined]
    expect(all.map(BiometricErrors.isBiometricCanceled)).toEqual([true, false, false, false])
    expect(all.map(BiometricErrors.isBiometricTooManyAttempts)).toEqual([false, true, false, false])
  })

  it('names the kind of unlock and of sensor', () => {
    expect(getWalletSecurityKind(BIOMETRIC, true)).toBe('BIO_UNLOCK')
    // While access is still unknown, a biometric wallet counts as having no usable unlock.
    expect(getWalletSecurityKind(BIOMETRIC, undefined)).toBe('NONE')
    expect(getWalletSecurityKind(SECRET, true)).toBe('PASS_UNLOCK')
    const record = {
      currentSecurityLevel: BIOMETRIC,
      authTypeAvailable: AuthenticationType.FINGERPRINT,
      isDeviceEnrolled: true,
      isHardwareAvailable: true,
      accessControl: true,
    }
    // The second argument alone changes the name of the same sensor.
    expect(chooseBiometricText(record, true)).toBe('TOUCH_ID')
    expect(chooseBiometricText(record, false)).toBe('FINGERPRINT')
    expect(chooseBiometricText({ ...record, currentSecurityLevel: SECRET }, true)).toBe('BIOMETRICS')
    expect(chooseBiometricText({ ...record, authTypeAvailable: 'IRIS' }, false)).toBeUndefined()
  })
})

/**
 * Declared below its use, which works because test bodies run after the whole module has been
 * evaluated. Being a function, it creates a rejection only when called.
 */
const fail = () => Promise.reject(new Error('No answer'))
const brokenQueries = {
  getDeviceEnrolledLevel: fail,
  getDeviceHasHardware: fail,
  getIsDeviceEnrolled: fail,
  getBiometricTypeAvailable: fail,
}
