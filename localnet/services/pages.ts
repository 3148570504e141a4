import { readFileSync } from 'node:fs'
import path from 'node:path'
import { DEVNET_CONTRACTS, DEVNET_GENESIS_ID } from '@/constants/devnet'
import { createProviderScript } from '@/dapps/providerScript'
import { relayScript } from '@/screens/Ramps/relayScript'
import { HttpError, type Routes, reply } from '../http/router'

const folder = path.resolve(__dirname, '../pages')
const types: Record<string, string> = { html: 'text/html', js: 'text/javascript', css: 'text/css' }

const script = (text: string) => reply(200, text, { 'content-type': 'text/javascript; charset=utf-8' })

const names = ['127.0.0.1', 'localhost']

/** This machine under its other name, which browsers take for another site. Phones know it by one name only. */
export const underOtherName = (url: string): string =>
  url.replace(/\/\/([^:/]+)/, (all, name) => {
    const other = names[1 - names.indexOf(name)]
    return names.includes(name) && other ? `//${other}` : all
  })

const page = (file: string, type: string) =>
  reply(200, readFileSync(path.join(folder, file), 'utf8'), { 'content-type': `${type}; charset=utf-8` })

const site = () => page('site.html', 'text/html')
const ramp = () => page('ramp.html', 'text/html')

/** Sites to open in the wallet's browser: a dApp, and some that mean no good. */
export const pageRoutes = (getUrl: () => string): Routes => ({
  // A phone has put its own into the page by then.
  'GET /pages/provider.js': () => script(`window.oskane||${createProviderScript({ language: 'en' })}`),
  'GET /pages/relay.js': () => script(relayScript),
  'GET /pages/devnet.js': () => {
    const origin = JSON.stringify(new URL(getUrl()).origin)
    const other = JSON.stringify(underOtherName(new URL(getUrl()).origin))
    const devnet = JSON.stringify({ genesis: DEVNET_GENESIS_ID, contracts: DEVNET_CONTRACTS.main })
    return script(`window.devnet={...${devnet},otherOrigin:location.origin===${origin}?${other}:${origin}}`)
  },
  'GET /sites/:name': site,
  'GET /sites/:name/apps': site,
  'GET /sites/:name/apps/:id': site,
  'GET /pages/coinbase.html': ramp,
  'GET /pages/transak.html': ramp,
  'GET /pages/coinify.html': ramp,
  'GET /pages/:file': ({ params: { file = '' } }) => {
    const [, type = ''] = /^[a-z]+\.(html|js|css)$/.exec(file) ?? []
    if (!type) throw new HttpError(404, 'no such page')
    try {
      return page(file, types[type] ?? '')
    } catch {
      throw new HttpError(404, 'no such page')
    }
  },
})
