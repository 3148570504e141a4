/*
 * Sorts each link of a page by where it leads: into this browser, to a pairing, to another part of
 * the wallet or, after a question, to another app. `follow` returns false to leave the link to the
 * web view and true when it has dealt with it, even by dropping it. The `Asker` is told of answers
 * and limits how often a page may lead away.
 */
import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import type { Asker } from '@/dapps/Asker'
import { walletConnect } from '@/dapps/walletConnect/WalletConnect'
import { WalletConnectUtils } from '@/dapps/walletConnect/WalletConnectUtils'
import { useI18nContext } from '@/i18n'
import { AlertUtils } from '@/i18n/AlertUtils'
import { openLink } from '@/platform/links'
import { kindOfLink, withoutLogin } from '@/platform/webAddress'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { strangersText } from '@/utils/strangersText'
import { pageOfLink, stateOfLink } from './deepLinks'

const LONGEST_ADDRESS = 300

const open = (url: string) =>
  openLink(url).catch(cause => warn(ERROR_EVENTS.DAPP, 'No app opens this link', cause))

/**
 * Follows the links of a page that lead out of it. Each counts as a request of the page: the systems don't tell
 * whether anybody tapped on it.
 */
export function usePageLinks(asker: Asker, openHere: (page: string) => void) {
  const { LL } = useI18nContext()
  const isFocused = useIsFocused()
  // A ref, not state: a second link can arrive before the next render and must already find it
  // set.
  const isBusy = useRef(false)

  const ask = (url: string) => {
    isBusy.current = true
    // Both buttons release the lock and report the answer, but only consent opens the link.
    const decide = (isRefused: boolean) => () => {
      isBusy.current = false
      asker.note(isRefused)
      if (!isRefused) void open(url)
    }
    AlertUtils.Alert(
      LL.BROWSER_OPEN_OTHER_APP(),
      strangersText(withoutLogin(url), LONGEST_ADDRESS),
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

  const follow = (url: string): boolean => {
    const kind = kindOfLink(url)
    const uri = WalletConnectUtils.findPairingUri(url)
    const page = pageOfLink(url)
    // Pages of the wallet's own site load normally unless they carry a pairing or name a page to
    // open.
    if (kind === 'page' || (kind === 'site' && !uri && !page)) return false
    // In a browser of its own the page would begin anew, whatever was refused here.
    if (page) openHere(page)
    else if (!isFocused || isBusy.current || asker.isSilenced) return true
    else if (kind === 'app') ask(url)
    else if ((uri || stateOfLink(url)) && asker.mayLeadAway()) void (uri ? connect(uri) : open(url))
    return true
  }
  // The returned callback keeps its identity for good, yet calls the `follow` of the latest
  // render, with its current focus, texts and `openHere`.
  const latest = useRef(follow)
  useEffect(() => {
    latest.current = follow
  })
  return useCallback((url: string) => latest.current(url), [])
}
