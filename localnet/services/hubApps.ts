import { daoAppId } from '../contracts/ecosystem'

/** What an entry has beyond its name and description. */
type More = { tags?: string[]; daoApp?: number; isSupported?: boolean }

const APPS: [name: string, desc: string, More][] = [
  ['Lantern Gallery', 'Collect pictures', { tags: ['NFT'] }],
  ['Orchard', 'Earn by planting', { tags: ['sustainability'], daoApp: 3 }],
  ['Green Commute', 'Leave the car at home', { tags: ['Sustainability'], daoApp: 0 }],
  ['Reusable Cup', 'Coffee without the waste', { tags: ['sustainability'], daoApp: 1 }],
  ['Solar Share', 'Your roof feeds the street', { tags: ['sustainability'], daoApp: 2 }],
  ['Tide Pool', 'Lend what you don’t need today', { tags: ['defi'] }],
  ['Harbor Auctions', 'Bid on the rarest lanterns along the whole quay, day and night', { tags: ['nft'] }],
  ['anchor', 'Keeps your notes in one place', {}],
  ['Beacon Names', 'A name for every boat', { tags: ['utilities'] }],
  ['Compass', 'Votes and their outcomes', { tags: ['governance'] }],
  ['Driftwood', 'Trade what the sea brings', { tags: ['marketplace'] }],
  ['Ferry', 'Over to other chains', { tags: ['bridge'] }],
  ['Not For Wallets', 'Never shown in this one', { isSupported: false }],
]

const slug = (name: string) => name.toLowerCase().replaceAll(' ', '-')

/** Each is a site of its own where this machine goes by its own name; a phone finds them all under one. */
function siteOf(name: string, sites: string): string {
  const { protocol, hostname, port, pathname } = new URL(sites)
  const isHere = hostname === 'localhost' || hostname === '127.0.0.1'
  const host = isHere ? `${name}.localhost` : hostname
  return `${protocol}//${host}:${port}${pathname}/${name}`
}

/** The catalogue of dApps. The first one asks the wallet for everything that a dApp can ask for. */
export const hubApps = (pages: string) =>
  [
    {
      id: 'example.nembra.exchange',
      name: 'Quay Exchange',
      href: `${pages}/dapp.html`,
      desc: 'Swap tokens',
      tags: ['dapps', 'defi', 'swap'],
      isNembraSupported: true,
    },
    ...APPS.map(([name, desc, { tags, daoApp, isSupported = true }]) => ({
      id: `example.nembra.${slug(name)}`,
      name,
      href: siteOf(slug(name), pages.replace(/pages$/, 'sites')),
      desc,
      tags,
      isNembraSupported: isSupported,
      ...(daoApp === undefined ? {} : { mossbayDaoId: daoAppId(daoApp) }),
    })),
  ].map((app, index) => ({ ...app, category: 'dapps', createAt: 1_720_000_000_000 + index * 86_400_000 }))
