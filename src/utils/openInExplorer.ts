import { ExplorerLinkType, getExplorerLink } from '@/constants/endpoints'
import { openLink } from '@/platform/links'
import type { ERROR_EVENTS, Network } from '@/types'
import { HexUtils } from './HexUtils'
import { warn } from './logger'

/** Shows a transaction in the explorer of its chain, also on a node that the user added. */
export function openInExplorer(network: Network, txId: string, tag: ERROR_EVENTS): void {
  const link = `${getExplorerLink(network, ExplorerLinkType.TRANSACTION)}/${HexUtils.addPrefix(txId)}`
  openLink(link).catch(cause => warn(tag, 'Explorer not opened', cause))
}
