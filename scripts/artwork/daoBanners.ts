/*
 * Composes banner drawings from one template: a gradient between two colours, a pale circle, a
 * glint, an icon and the name. The picture build renders them at a width of 417, three times the
 * 139 units used here.
 */
import { LIME, WHITE } from './colours'
import { type Drawing, glint, gradient, lettering, pictogram } from './svg'

/**
 * The name goes in as path data, not as a text element. It starts at 13 and may be 113 wide, which
 * leaves 139 - 126 = 13 free at the right too. The circle reaches past the top and right edges and
 * is cut off there.
 */
const banner = (name: string, icon: string, from: string, to: string): Drawing => ({
  width: 139,
  height: 76,
  body: `<defs>${gradient('ground', [
    [0, from],
    [1, to],
  ])}</defs><rect width="139" height="76" fill="url(#ground)"/><circle cx="120" cy="14" r="34" fill="${WHITE}" fill-opacity="0.1"/>${glint(122, 18, 6)}${pictogram(icon, 25, 26, 24, LIME)}<path d="${lettering(name, { x: 13, y: 62, size: 17, maxWidth: 113 })}" fill="${WHITE}"/>`,
})

/** Of the apps that the wallet knows without asking the DAO. */
export const daoBanners: Record<string, Drawing> = {
  greencart: banner('GreenCart', 'shopping-basket', '#14532D', '#3F9A58'),
  pedalmint: banner('PedalMint', 'bike', '#0F4C5C', '#2FA39A'),
  refillhub: banner('RefillHub', 'droplets', '#123B77', '#3C8FD6'),
  solarshare: banner('SolarShare', 'sun', '#7A3B08', '#DB8A1E'),
  treeline: banner('Treeline', 'trees', '#1E3A1A', '#5C8F34'),
  bringback: banner('BringBack', 'recycle', '#3A1FAF', '#7C5CE0'),
  cleanwave: banner('CleanWave', 'waves', '#0B3A53', '#1F7FA8'),
  secondlife: banner('SecondLife', 'shirt', '#6B1D4A', '#C24E86'),
  mugshare: banner('MugShare', 'coffee', '#4A2C1A', '#A56B3F'),
}
