/*
 * Keeps wallet backups as JSON files in the application's own Google Drive folder, named after the
 * root address. The methods of GoogleDriveManager list the folder first and pick files by name,
 * since Drive allows several of the same name; the newest counts. Requests pass through ask, which
 * fetches a token, and send, which sets the time limit. Failures arrive as CloudFailure with one
 * of the codes, and the caller's refusal code is used where no more specific one fits.
 */
import { z } from 'zod'
import { GOOGLE_DRIVE_URL } from '@/constants/settings'
import { CloudFailure } from './cloudFailure'
import { fetchWithin } from './fetchWithin'
import { googleAccount } from './googleAccount'

/** Why Google Drive did not do it. */
const CODES = [
  'SIGN_IN_INTENT_CREATION',
  'GOOGLE_SERVICES_UNAVAILABLE',
  'SIGN_IN_INTENT_IS_NULL',
  'GET_ACCOUNT',
  'CHECK_PERMISSIONS',
  'PERMISSION_GRANTED',
  'DRIVE_CREATION',
  'OAUTH_INTERRUPTED',
  'FOLDER_NOT_FOUND',
  'GET_ALL_BACKUPS',
  'USER_UNRECOVERABLE_AUTH',
  'GET_BACKUP',
  'DELETE_BACKUP',
  'SIGN_OUT',
  'UNKNOWN_TYPE',
  'UNKNOWN_DERIVATION_PATH',
  'ACTIVITY_NOT_FOUND',
] as const
export type DriveCode = (typeof CODES)[number]
/**
 * Maps each code to itself, so a misspelt code is a type error.
 */
const constants = Object.fromEntries(CODES.map(code => [code, code])) as { [Code in DriveCode]: Code }

const FILES = `${GOOGLE_DRIVE_URL}/drive/v3/files`
const UPLOAD = `${GOOGLE_DRIVE_URL}/upload/drive/v3/files?uploadType=multipart&fields=id`
/** The folder that only this application sees. */
const FOLDER = 'appDataFolder'
const LIMIT_MS = 30_000

const fileSchema = z.object({
  id: z.string(),
  name: z.string(),
  createdTime: z.iso.datetime({ offset: true }),
})
const pageSchema = z.object({ files: z.array(fileSchema), nextPageToken: z.string().optional() })
type File = z.infer<typeof fileSchema>

/**
 * Lower case, so that the same address written in another case finds the same file.
 */
const nameOf = (rootAddress: string) => `${rootAddress.toLowerCase()}.json`

interface Answer {
  ok: boolean
  status: number
  /** Undefined where the answer is no JSON. */
  body: unknown
}

async function send(url: string, request: RequestInit, token: string): Promise<Answer> {
  // The token is added here and not in the request, because ask may send the same request again
  // with another one.
  const headers = { ...request.headers, authorization: `Bearer ${token}` }
  try {
    return await fetchWithin(LIMIT_MS, async signal => {
      const response = await fetch(url, { ...request, headers, signal })
      // Read inside the limit, so that an answer stalling halfway is given up too.
      const text = await response.text()
      return { ok: response.ok, status: response.status, body: parseJson(text) }
    })
  } catch {
    // A timeout ends here as well as a lost connection; an error status does not, since it comes
    // back as an answer.
    throw new CloudFailure(constants.DRIVE_CREATION, 'Google Drive could not be reached')
  }
}

function parseJson(text: string): unknown {
  try {
    // Empty text throws as well, so an answer without a body is no failure here.
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

async function ask(url: string, request: RequestInit, refusal: DriveCode): Promise<Answer> {
  // May ask the user to sign in; a failure of that keeps its own code.
  let token = await googleAccount.getToken()
  let response = await send(url, request, token)
  if (response.status === 401) {
    // The phone keeps tokens longer than they are good.
    await googleAccount.forgetToken(token)
    token = await googleAccount.getToken()
    response = await send(url, request, token)
  }
  // A 401 that reaches the lines below is the second one, given to a renewed token, so there is no
  // further attempt.
  if (response.ok) return response
  if (response.status === 401)
    throw new CloudFailure(constants.USER_UNRECOVERABLE_AUTH, 'The account is refused')
  if (response.status === 403) throw new CloudFailure(constants.PERMISSION_GRANTED, 'Files may not be kept')
  throw new CloudFailure(refusal, `Google Drive answered ${response.status}`)
}

/** The newest first. */
async function listFiles(refusal: DriveCode): Promise<File[]> {
  const files: File[] = []
  let pageToken: string | undefined
  do {
    const query = new URLSearchParams({
      spaces: FOLDER,
      fields: 'nextPageToken,files(id,name,createdTime)',
      orderBy: 'createdTime desc',
      ...(pageToken && { pageToken }),
    })
    // The first round sends no page token; later ones send the token of the page before, until a
    // page carries none.
    const { body } = await ask(`${FILES}?${query}`, {}, refusal)
    const page = pageSchema.safeParse(body)
    if (!page.success) throw new CloudFailure(refusal, 'The list of files is unreadable')
    files.push(...page.data.files)
    pageToken = page.data.nextPageToken
  } while (pageToken)
  return files
}

/** Undefined for a file that is no backup. */
async function readFile({ id, createdTime }: File, refusal: DriveCode): Promise<unknown> {
  const { body: content } = await ask(`${FILES}/${id}?alt=media`, {}, refusal)
  if (typeof content !== 'object' || content === null) return undefined
  // Drive's time becomes seconds since 1970: "1970-01-01T00:01:00Z" parses to 60000 ms and gives
  // 60. Placed last, it replaces a creationDate in the file itself.
  return { ...content, creationDate: Date.parse(createdTime) / 1000 }
}

const removeFile = async ({ id }: File) =>
  void (await ask(`${FILES}/${id}`, { method: 'DELETE' }, constants.DELETE_BACKUP))

/** One file holds a whole backup: it is there, or it isn't. */
export const GoogleDriveManager = {
  getConstants: () => constants,
  checkGoogleServicesAvailability: googleAccount.isAvailable,

  async saveToGoogleDrive(
    rootAddress: string,
    mnemonic: string,
    deviceType: string,
    firstAccountAddress: string,
    salt: string,
    iv: string,
    derivationPath: string,
  ): Promise<void> {
    const content = { rootAddress, data: mnemonic, deviceType, firstAccountAddress, salt, iv, derivationPath }
    // Listed before the upload, so the new file is not among those removed afterwards. The upload
    // comes before the removal, so a failed one leaves the older backup in place.
    const older = (await listFiles(constants.GET_BACKUP)).filter(({ name }) => name === nameOf(rootAddress))
    const boundary = 'nembra-backup'
    // The multipart body wants the file's metadata first and its content second.
    const parts = [{ name: nameOf(rootAddress), parents: [FOLDER] }, content].map(
      part =>
        `--${boundary}\r\ncontent-type: application/json; charset=UTF-8\r\n\r\n${JSON.stringify(part)}\r\n`,
    )
    const request = {
      method: 'POST',
      headers: { 'content-type': `multipart/related; boundary=${boundary}` },
      body: `${parts.join('')}--${boundary}--`,
    }
    await ask(UPLOAD, request, constants.GET_BACKUP)
    // The newest one counts: a leftover does no harm.
    for (const file of older) await removeFile(file).catch(() => {})
  },

  async getAllWalletsFromGoogleDrive(): Promise<unknown[]> {
    const files = await listFiles(constants.GET_ALL_BACKUPS)
    // The first of each name is the newest: of a, b, a the third finds its name at index 0, not 2,
    // and is dropped.
    const newest = files.filter((file, index) => files.findIndex(({ name }) => name === file.name) === index)
    return Promise.all(newest.map(file => readFile(file, constants.GET_ALL_BACKUPS)))
  },

  /** Null when there is none. */
  async getWallet(rootAddress: string): Promise<unknown> {
    const files = await listFiles(constants.GET_BACKUP)
    const file = files.find(({ name }) => name === nameOf(rootAddress))
    return file ? readFile(file, constants.GET_BACKUP) : null
  },

  async deleteWallet(rootAddress: string): Promise<void> {
    // A removal that fails stops the loop and is reported to the caller.
    const files = await listFiles(constants.DELETE_BACKUP)
    // The newest last: while any is left, it is the one that was listed.
    for (const file of files.reverse()) if (file.name === nameOf(rootAddress)) await removeFile(file)
  },

  googleAccountSignOut: googleAccount.signOut,
}
