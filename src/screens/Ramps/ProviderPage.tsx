import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { UnreachablePage } from '@/components/DApps/UnreachablePage'
import { usePageLinks } from '@/components/DApps/usePageLinks'
import { Asker } from '@/dapps/Asker'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { WebPage } from '@/platform/WebPage'
import type { WebPageHandle } from '@/platform/WebPage.types'
import { ERROR_EVENTS } from '@/types'
import { ErrorMessageUtils } from '@/utils/ErrorMessageUtils'
import { debug } from '@/utils/logger'
import { toTag } from '@/utils/toTag'
import { URIUtils } from '@/utils/URIUtils'
import { relayScript } from './relayScript'

type Props = {
  /** Only what pages of its origin say is heard. */
  url: string
  /** From the end of a load until the page shows, in milliseconds. */
  delay: number
  /** Fails for a message that can't be read. */
  onMessage: (text: string) => void
  isBusy?: boolean
  tag?: ERROR_EVENTS
}

/** The page of a provider. The way back stays free, be it that the page never comes. */
export function ProviderPage({ url, delay, onMessage, isBusy = false, tag = ERROR_EVENTS.BUY }: Props) {
  const { locale } = useI18nContext()
  const { colors } = useTheme()
  // A change of theme or currency must not begin anew what the user has half filled in.
  const [address] = useState(url)
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')
  const view = useRef<WebPageHandle>(null)
  const [asker] = useState(() => new Asker())
  const onLink = usePageLinks(asker, page => view.current?.load(page))
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const isHidden = isBusy || state !== 'shown'
  return (
    <BaseView flex={1}>
      <BaseView flex={1} style={{ opacity: isHidden ? 0 : 1 }}>
        <WebPage
          ref={view}
          url={address}
          script={relayScript}
          language={toTag(locale)}
          onLoadEnd={({ isFailed }) => {
            clearTimeout(timer.current)
            timer.current = setTimeout(() => setState(isFailed ? 'failed' : 'shown'), delay)
          }}
          onMessage={({ data, url: sender }) => {
            if (URIUtils.getBaseURL(sender) !== URIUtils.getBaseURL(address)) return
            try {
              onMessage(data)
            } catch (cause) {
              debug(tag, ErrorMessageUtils.getErrorMessage(cause))
            }
          }}
          onLink={onLink}
          testID="provider-page"
        />
      </BaseView>
      {isHidden ? (
        <BaseView
          alignItems="center"
          justifyContent="center"
          p={24}
          style={StyleSheet.absoluteFill}
          aria-live="polite"
        >
          {state === 'failed' ? (
            <UnreachablePage />
          ) : (
            <ActivityIndicator testID="activity-indicator" size="large" color={colors.text} />
          )}
        </BaseView>
      ) : null}
    </BaseView>
  )
}
