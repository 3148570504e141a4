import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import type { Asker } from '@/dapps/Asker'
import { walletConnect } from '@/dapps/walletConnect/WalletConnect'
import { WalletConnectUtils } from '@/dapps/walletConnect/WalletConnectUtils'
import { useI18nContext } from '@/i18n'
import { AlertUtils } from '@/i18n/AlertUtils'
import { openLink } from '@/platform/links'
import { APP_SCHEME, isWebAddress, kindOfLink } from '@/platform/webAddress'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { strangersText } from '@/utils/strangersText'
import { URIUtils } from '@/utils/URIUtils'

const LONGEST_ADDRESS = 300
const PAGE_LINK = new RegExp(`^${APP_SCHEME}//discover/browser/.+/([^/]+)$`, 'i')

/** The page that a link to the wallet's browser names. */
function findPage(link: string): string | undefined {
  const [, segment] = PAGE_LINK.exec(link) ?? []
  const page = segment && URIUtils.decodeUrl_HACK(segment)
  return page && isWebAddress(page) ? page : undefined
}

const open = (url: string) =>
  openLink(url).catch(cause => warn(ERROR_EVENTS.DAPP, 'No app opens this link', cause))

/**
 * Follows the links of a page that lead out of it. Each counts as a request of the page: the systems don't tell
 * whether anybody tapped on it.
 */
export function usePageLinks(asker: Asker, load: (page: string) => void) {
  const { LL } = useI18nContext()
  const isFocused = useIsFocused()
  const isBusy = useRef(false)

  const ask = (url: string) => {
    isBusy.current = true
    const decide = (isRefused: boolean) => () => {
      isBusy.current = false
      asker.note(isRefused)
      if (!isRefused) void open(url)
    }
    AlertUtils.Alert(
      LL.BROWSER_OPEN_OTHER_APP(),
      strangersText(url, LONGEST_ADDRESS),
      LL.COMMON_BTN_CONFIRM(),
      decide(false),
      LL.COMMON_BTN_CANCEL(),
      decide(true),
    )
  }
  const connect = async (uri: string) => {
    isBusy.current = true
    await walletConnect.pair(uri, true, asker)
    isBusy.current = false
  }

  const follow = (url: string) => {
    if (!isFocused || isBusy.current || asker.isSilenced) return
    const kind = kindOfLink(url)
    if (kind === 'app') ask(url)
    if (kind !== 'wallet') return
    const uri = WalletConnectUtils.findPairingUri(url)
    // In a browser of its own the page would begin anew, whatever was refused here.
    const page = findPage(url)
    if (uri) void connect(uri)
    else if (page) load(page)
    else if (url.toLowerCase().startsWith(APP_SCHEME)) void open(url)
  }
  const latest = useRef(follow)
  useEffect(() => {
    latest.current = follow
  })
  return useCallback((url: string) => latest.current(url), [])
}
