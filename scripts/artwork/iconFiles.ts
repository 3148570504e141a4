/*
 * Collects drawings that the picture build writes as SVG files, with the key as file name. Logos
 * and illustrations pass through `inked`, single pictograms through `symbol`; both run while the
 * module loads.
 */
import { COLORS } from '../../src/design/theme/palette'
import { illustrations } from './illustrations'
import { logos } from './logos'
import { type Drawing, pictogram } from './svg'

/**
 * Fills in each {color} placeholder in a copy, so the shared drawing stays unchanged and can serve
 * twice, as Mossbay does with a dark and a light variant.
 */
const inked = (drawing: Drawing | undefined, colour: string): Drawing => {
  // Stops the build on import when a name has no drawing, before a picture is written.
  if (!drawing) throw new Error('A drawing is missing')
  return { ...drawing, body: drawing.body.replaceAll('{color}', colour) }
}

const symbol = (name: string, colour: string): Drawing => ({
  width: 24,
  height: 24,
  body: pictogram(name, 12, 12, 24, colour),
})

/** The drawings that are packaged as files too. */
export const iconFiles: Record<string, Drawing> = {
  OskaneQskLogIcon: inked(logos.OskaneQskLogo, ''),
  OskaneLogoAndTitleIcon: inked(logos.OskaneQskLogoWithTitle, ''),
  CustomizationIcon: inked(illustrations.Customization, ''),
  SustainableIcon: inked(illustrations.Sustainable, ''),
  BuyInfoIcon: inked(illustrations.BuyInfo, ''),
  ChessIcon: inked(illustrations.Chess, ''),
  KeyIcon: inked(illustrations.Key, ''),
  ShieldIcon: inked(illustrations.Shield, ''),
  mossbaydao_dark: inked(logos.Mossbay, '#EEF3F7'),
  mossbaydao_light: inked(logos.Mossbay, '#002234'),
  SecurityAlertIcon_light: symbol('shield-alert', COLORS.DARK_PURPLE),
  SecurityAlertIcon_dark: symbol('shield-alert', COLORS.WHITE),
  applePay: inked(logos.ApplePay, ''),
  googlePay: inked(logos.GooglePay, ''),
  'icon-tabs': symbol('copy', COLORS.GREY_300),
  tamsel_pay_logo: inked(logos.TamselLogo, ''),
}
