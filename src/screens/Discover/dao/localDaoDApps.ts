/*
 * Holds the DAO apps that ship with the application, for use when live data is missing. One table
 * feeds two lists: entries shaped like the DAO's own, and metadata with bundled pictures. The name
 * joins them, since daoCard looks up metadata by it. A third list has blank entries for the time
 * of loading.
 */
import bringback from '@/Assets/Dao_Dapps/bringback.png'
import cleanwave from '@/Assets/Dao_Dapps/cleanwave.png'
import greencart from '@/Assets/Dao_Dapps/greencart.png'
import mugshare from '@/Assets/Dao_Dapps/mugshare.png'
import pedalmint from '@/Assets/Dao_Dapps/pedalmint.png'
import refillhub from '@/Assets/Dao_Dapps/refillhub.png'
import secondlife from '@/Assets/Dao_Dapps/secondlife.png'
import solarshare from '@/Assets/Dao_Dapps/solarshare.png'
import treeline from '@/Assets/Dao_Dapps/treeline.png'
import type { MossbayDaoDApp, MossbayDaoDAppMetadata } from '@/chain/dao/mossbayDapps'
import { ecosystemDappIdToMossbayDappId } from '@/constants/ecosystem'

/** The same record, with a picture that the application holds. */
interface LocalMetadata
  extends Pick<MossbayDaoDAppMetadata, 'screenshots' | 'app_urls' | 'social_urls' | 'tweets'> {
  name: string
  description: string
  logo: string
  banner: string
  external_url: string
  /**
   * An imported picture is a number in React Native, not an address, so it can't go through the
   * conversion that strings need.
   */
  nembra: { banner: number }
}

const NO_ADDRESS = `0x${'0'.repeat(40)}`

/**
 * The one place to add an app: both lists below follow from a row. The second entry serves just to
 * look up the app's id in the DAO.
 */
const apps: [name: string, hubId: string, banner: number, description: string][] = [
  ['GreenCart', 'app.greencart.www', greencart, 'Rewards for groceries with a small footprint.'],
  ['PedalMint', 'app.pedalmint.www', pedalmint, 'Every ride on a bike counts.'],
  ['RefillHub', 'com.refillhub.app', refillhub, 'Fill up again instead of buying anew.'],
  ['SolarShare', 'com.solarshare.app', solarshare, 'Power from the roofs of your street.'],
  ['Treeline', 'earth.treeline.app', treeline, 'Plant trees, and watch them grow.'],
  ['BringBack', 'eco.bringback.app', bringback, 'Return packaging, and earn with it.'],
  ['CleanWave', 'io.cleanwave.app', cleanwave, 'Beaches and rivers without waste.'],
  ['SecondLife', 'net.secondlife.market', secondlife, 'Clothes for the next one to wear.'],
  ['MugShare', 'mugshare', mugshare, 'Coffee to go in a cup that comes back.'],
]

/**
 * Lowers the case and changes nothing else: GreenCart becomes greencart. The result goes into
 * addresses, so a name with a space would carry it along.
 */
const slug = (name: string) => name.toLowerCase()

/** Stand in while the DAO can't be asked. */
export const localDaoDApps: MossbayDaoDApp[] = apps.map(([name, hubId]) => ({
  id: ecosystemDappIdToMossbayDappId[hubId] ?? '',
  teamWalletAddress: NO_ADDRESS,
  name,
  metadataURI: slug(name),
  createdAtTimestamp: '0',
  appAvailableForAllocationVoting: true,
}))

/**
 * The gap in the pattern skips hubId. The bundled picture goes under nembra, which daoCard reads
 * before the plain banner.
 */
export const localDaoDAppsMetadata: LocalMetadata[] = apps.map(([name, , banner, description]) => ({
  name,
  description,
  logo: `ipfs://${slug(name)}/logo.png`,
  banner: `ipfs://${slug(name)}/banner.png`,
  external_url: `https://${slug(name)}.example`,
  screenshots: [],
  app_urls: [],
  social_urls: [],
  tweets: [],
  nembra: { banner },
}))

type Placeholder = Omit<MossbayDaoDApp, 'appAvailableForAllocationVoting'>

/**
 * Five entries, enough to run past the screen's edge at 2.7 cards to a window's width. The
 * callback makes a new object for each.
 */
export const localDaoDAppsPlaceholder: Placeholder[] = Array.from({ length: 5 }, () => ({
  createdAtTimestamp: '',
  id: '',
  metadataURI: '',
  name: '',
  teamWalletAddress: '',
}))
