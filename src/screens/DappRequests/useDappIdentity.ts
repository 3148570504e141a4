import type { DAppRequest } from '@/dapps/DAppRequest'
import { DAppUtils } from '@/dapps/DAppUtils'
import { useAppSelector } from '@/store/hooks'
import { selectFeaturedDapps } from '@/store/selectors/discoverySelectors'
import { URIUtils } from '@/utils/URIUtils'
import { isVerified } from './verdict'

export type AskingDapp = Pick<DAppRequest, 'appName' | 'appUrl' | 'type' | 'validation'>

/** A dApp of the hub goes by the hub's name, whatever it calls itself. One that only says so isn't of the hub. */
export function useDappIdentity(asker: AskingDapp) {
  const { appName, appUrl } = asker
  const featured = useAppSelector(selectFeaturedDapps)
  const known = isVerified(asker) ? DAppUtils.findDapp(featured, appUrl) : undefined
  return {
    name: known?.name ?? appName,
    icon: known ? DAppUtils.getIconUrl(known) : DAppUtils.getFaviconUrl(URIUtils.getBaseURL(appUrl)),
    isKnown: known !== undefined,
  }
}
