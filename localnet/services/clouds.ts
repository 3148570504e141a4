/*
 * Imitates two cloud stores for wallet backups, Google Drive and iCloud, in memory. Each call of
 * cloudRoutes() makes new, empty stores, which the handlers share through closures. Drive files
 * are uploaded in parts, listed page by page and read or deleted by id, within the account that
 * the token names. iCloud records sit in one map.
 */
import { randomUUID } from 'node:crypto'
import { z } from 'zod'
import { HttpError, type Request, type Routes, reply } from '../http/router'

interface DriveFile {
  account: string
  id: string
  name: string
  createdTime: string
  content: unknown
}

const metadata = z.object({ name: z.string(), parents: z.tuple([z.literal('appDataFolder')]) })
/** Small, so that two backups already need a second page. */
const PAGE = 1

/** The JSON of each part of a multipart body. */
function readParts(body: unknown): unknown[] {
  if (typeof body !== 'string') throw new HttpError(400, 'body: not in several parts')
  // The body's first line is the delimiter. Splitting by it leaves an empty piece before the first
  // part and the closing `--` after the last, and slice(1, -1) drops both. The JSON of a part
  // starts after the blank line that ends its headers.
  const [boundary = ''] = body.split('\r\n')
  return body
    .split(boundary)
    .slice(1, -1)
    .map(part => JSON.parse(part.slice(part.indexOf('\r\n\r\n'))))
}

/** The files that one application keeps in a user's Google Drive. An account's name is its token. */
function driveRoutes(): Routes {
  let files: DriveFile[] = []
  const accountOf = ({ token }: Request): string => {
    if (!token) throw new HttpError(401, 'no account')
    return token
  }
  const find = (request: Request): DriveFile => {
    const account = accountOf(request)
    // A file of another account counts as missing, so the answer doesn't tell that it exists.
    const file = files.find(({ id, account: owner }) => id === request.params.id && owner === account)
    if (!file) throw new HttpError(404, 'no such file')
    return file
  }
  return {
    'GET /google-drive/drive/v3/files'(request) {
      const account = accountOf(request)
      // filter() makes a new array, so reverse() puts the newest first without touching `files`.
      const own = files.filter(file => file.account === account).reverse()
      const start = Number(request.query.get('pageToken') ?? 0)
      const page = own
        .slice(start, start + PAGE)
        .map(({ id, name, createdTime }) => ({ id, name, createdTime }))
      // The token is the offset of the next page: with two files the first page gives "1" and the
      // second gives none.
      const next = start + PAGE
      return { files: page, ...(next < own.length && { nextPageToken: String(next) }) }
    },
    'POST /google-drive/upload/drive/v3/files'(request) {
      const account = accountOf(request)
      const [head, content] = readParts(request.body)
      const { name } = metadata.parse(head)
      const file = { account, id: randomUUID(), name, createdTime: new Date().toISOString(), content }
      files.push(file)
      return { id: file.id }
    },
    'GET /google-drive/drive/v3/files/:id': request => find(request).content,
    'DELETE /google-drive/drive/v3/files/:id'(request) {
      const file = find(request)
      files = files.filter(other => other !== file)
      return reply(204, '')
    },
  }
}

/** The three kinds of records that the wallet keeps in iCloud, by account, kind and wallet. */
function icloudRoutes(): Routes {
  const records = new Map<string, object>()
  // Without a wallet the key ends in a slash, as in `a/k/`, and so serves as the prefix that finds
  // a whole list.
  const keyOf = ({ params: { account, kind, wallet } }: Request) => `${account}/${kind}/${wallet ?? ''}`
  return {
    'GET /icloud/:account/:kind': request =>
      [...records].filter(([key]) => key.startsWith(keyOf(request))).map(([, record]) => record),
    'GET /icloud/:account/:kind/:wallet': request => records.get(keyOf(request)) ?? null,
    'PUT /icloud/:account/:kind/:wallet'(request) {
      const record = z.record(z.string(), z.string()).parse(request.body)
      // The date comes after the spread, so the server's time, in seconds, replaces one sent
      // along. A second PUT for the same wallet overwrites the first.
      records.set(keyOf(request), { ...record, creationDate: Date.now() / 1000 })
      return true
    },
    'DELETE /icloud/:account/:kind/:wallet'(request) {
      records.delete(keyOf(request))
      return true
    },
  }
}

export const cloudRoutes = (): Routes => ({ ...driveRoutes(), ...icloudRoutes() })
