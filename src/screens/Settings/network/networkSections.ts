/*
 * Splits a flat list of networks into titled sections, one for each network type that occurs in
 * it.
 */
import type { TranslationFunctions } from '@/i18n'
import { NETWORK_TYPE, type Network } from '@/types'

export interface NetworkSection {
  title: string
  data: Network[]
}

/** By chain; a kind without networks has no section. */
export function networkSections(networks: readonly Network[], LL: TranslationFunctions): NetworkSection[] {
  // The order here is the order on screen. A network whose type is none of these three would land
  // in no section.
  const kinds = [
    { type: NETWORK_TYPE.MAIN, title: LL.NETWORK_LABEL_MAIN_NETWORKS() },
    { type: NETWORK_TYPE.TEST, title: LL.NETWORK_LABEL_TEST_NETWORKS() },
    { type: NETWORK_TYPE.OTHER, title: LL.NETWORK_LABEL_OTHER_NETWORKS() },
  ]
  // `filter` keeps the order of the input within a section. Two test networks and one main network
  // give two sections, with one and two entries.
  return kinds
    .map(({ type, title }) => ({ title, data: networks.filter(network => network.type === type) }))
    .filter(({ data }) => data.length > 0)
}
