import { z } from 'zod'
import { FetchTimeout, fetchWithin } from '@/platform/fetchWithin'
import { showErrorToast, showInfoToast, type ToastOptions } from '@/platform/toast'
import {
  AnalyticsEvent,
  type CloudWalletBackup,
  type CloudWalletEntry,
  DerivationPath,
  type ERROR_EVENTS,
} from '@/types'
import { error as logError } from '@/utils/logger'
import { changeInTurn } from './changeInTurn'

/** For one operation, which can be several requests. It goes on by itself afterwards. */
const LIMIT_MS = 20_000

/** One platform's cloud, whose answers are not read yet. */
export interface Cloud {
  tag: ERROR_EVENTS
  /** What the user is told when there is no better reason. */
  genericError: ToastOptions
  noWallets: ToastOptions
  /** It said nothing in time. */
  silent: ToastOptions
  /** Nothing for a failure that needs no words. */
  explain: (failure: unknown) => ToastOptions | undefined
  isAvailable: () => Promise<boolean>
  /** False when the cloud refuses it: nothing of the backup stays then. */
  save: (backup: CloudWalletBackup) => Promise<boolean>
  list: () => Promise<unknown>
  /** Null when there is none. */
  get: (rootAddress: string) => Promise<unknown>
  /** Of a backup whose entry holds neither. */
  getSalt?: (rootAddress: string) => Promise<unknown>
  getIV?: (rootAddress: string) => Promise<unknown>
  remove: (rootAddress: string) => Promise<boolean>
  signOut?: () => Promise<void>
}

export type Track = (event: AnalyticsEvent) => void

const entrySchema = z.object({
  rootAddress: z.string().min(1),
  data: z.string().min(1),
  firstAccountAddress: z.string().min(1),
  derivationPath: z.enum(DerivationPath),
  creationDate: z.number(),
  salt: z.string().optional(),
  iv: z.string().optional(),
})
const saltSchema = z.object({ salt: z.string().min(1) })
const ivSchema = z.object({ iv: z.string().min(1) })

const isReadable = (entry: CloudWalletEntry | undefined): entry is CloudWalletEntry => entry !== undefined
const readEntry = (answer: unknown): CloudWalletEntry | undefined => entrySchema.safeParse(answer).data

/** Backups in the cloud, for the screens: failures are logged and told here. */
export function createCloudStore(cloud: Cloud, track: Track, limit = LIMIT_MS) {
  const ask = <T>(question: () => Promise<T>) => fetchWithin(limit, question)
  const change = <T>(rootAddress: string, operation: () => Promise<T>) =>
    fetchWithin(limit, waiting => changeInTurn(rootAddress, waiting, operation))

  /** `value` stands in for the answer of a failed call. */
  async function attempt<T, U>(value: U, call: () => Promise<T>): Promise<T | U> {
    try {
      return await call()
    } catch (failure) {
      report(failure)
      return value
    }
  }
  function report(failure: unknown) {
    logError(cloud.tag, failure)
    const words = failure instanceof FetchTimeout ? cloud.silent : cloud.explain(failure)
    if (words) showErrorToast(words)
  }

  return {
    isAvailable: () => attempt(false, cloud.isAvailable),

    saveWalletToCloud: (backup: CloudWalletBackup): Promise<boolean> =>
      attempt(false, async () => {
        track(AnalyticsEvent.SAVE_BACKUP_TO_CLOUD_START)
        const { mnemonic, _rootAddress, deviceType, firstAccountAddress, salt, iv } = backup
        const isComplete = [mnemonic, _rootAddress, deviceType, firstAccountAddress, salt, iv.length].every(
          Boolean,
        )
        if (!isComplete || !(await change(_rootAddress, () => cloud.save(backup)))) {
          logError(cloud.tag, 'The backup was not stored')
          showErrorToast(cloud.genericError)
          return false
        }
        track(AnalyticsEvent.SAVE_BACKUP_TO_CLOUD_SUCCESS)
        return true
      }),

    /** An entry that can't be read doesn't spoil the list. */
    getAllWalletFromCloud: (): Promise<CloudWalletEntry[]> =>
      attempt([], async () => {
        track(AnalyticsEvent.IMPORT_ALL_BACKUPS_FROM_WALLET_START)
        const wallets = z
          .array(z.unknown())
          .parse(await ask(cloud.list))
          .map(readEntry)
          .filter(isReadable)
        track(AnalyticsEvent.IMPORT_ALL_BACKUPS_FROM_WALLET_SUCCESS)
        if (wallets.length === 0) showInfoToast(cloud.noWallets)
        return wallets
      }),

    /** Fails when the cloud can't say whether there is one. */
    async getWalletByRootAddress(rootAddress: string): Promise<CloudWalletEntry | 'unreadable' | undefined> {
      track(AnalyticsEvent.IMPORT_FROM_CLOUD_START)
      if (!rootAddress) throw new Error('Root address is required')
      try {
        const answer = await ask(() => cloud.get(rootAddress))
        track(AnalyticsEvent.IMPORT_FROM_CLOUD_SUCCESS)
        return answer === null ? undefined : (readEntry(answer) ?? 'unreadable')
      } catch (failure) {
        report(failure)
        throw failure
      }
    },

    getSalt: (rootAddress: string) =>
      attempt(
        undefined,
        async () => saltSchema.safeParse(await ask(async () => cloud.getSalt?.(rootAddress))).data?.salt,
      ),
    getIV: (rootAddress: string) =>
      attempt(
        undefined,
        async () => ivSchema.safeParse(await ask(async () => cloud.getIV?.(rootAddress))).data?.iv,
      ),

    deleteWallet: (rootAddress: string): Promise<boolean> =>
      attempt(false, async () => {
        track(AnalyticsEvent.DELETE_BACKUP)
        const isGone = await change(rootAddress, () => cloud.remove(rootAddress))
        if (isGone) track(AnalyticsEvent.DELETE_BACKUP_SUCCESS)
        else showErrorToast(cloud.genericError)
        return isGone
      }),

    googleAccountSignOut: () => attempt(undefined, async () => cloud.signOut?.()),
  }
}

export type CloudStore = ReturnType<typeof createCloudStore>
