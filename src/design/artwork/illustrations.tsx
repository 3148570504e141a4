/*
 * Offers the illustrations as ready components. All but SecurityAlertLight go through
 * createArtwork, which is given a name, a width, a height and a drawing, and a view box where the
 * drawing's units differ from the shown size. The drawings return only SVG children, so they need
 * such a frame around them. SecurityAlertLight builds its own Svg and reads the theme when it
 * renders.
 */
import { useId } from 'react'
import { Circle, ClipPath, Defs, Image, Path, Svg, type SvgProps } from 'react-native-svg'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { createArtwork } from './createArtwork'
import { BuyInfoDrawing } from './drawings/BuyInfoDrawing'
import { ChessDrawing } from './drawings/ChessDrawing'
import { CustomizationDrawing } from './drawings/CustomizationDrawing'
import { ImportLedgerDrawing } from './drawings/ImportLedgerDrawing'
import { KeyDrawing } from './drawings/KeyDrawing'
import { PLACEHOLDER_PICTURE } from './drawings/placeholderPicture'
import { ShieldDrawing } from './drawings/ShieldDrawing'
import { SustainableDrawing } from './drawings/SustainableDrawing'
import { WalletSetupDrawing } from './drawings/WalletSetupDrawing'

export const BuyInfoIconSVG = createArtwork('BuyInfoIconSVG', 238, 220, BuyInfoDrawing)
export const ChessIconSVG = createArtwork('ChessIconSVG', 261, 200, ChessDrawing)
export const CustomizationIconSVG = createArtwork('CustomizationIconSVG', 329, 220, CustomizationDrawing)
export const KeyIconSVG = createArtwork('KeyIconSVG', 221, 200, KeyDrawing)
/**
 * Size and drawing belong together: the halo of radius 92 around x 101 runs from 9 to 193, within
 * the width of 203.
 */
export const ShieldIconSVG = createArtwork('ShieldIconSVG', 203, 201, ShieldDrawing)
export const SustainableIconSVG = createArtwork('SustainableIconSVG', 208, 200, SustainableDrawing)
export const ImportLedgerSvg = createArtwork('ImportLedgerSvg', 350, 284, ImportLedgerDrawing)
export const WalletSetupSvg = createArtwork('WalletSetupSvg', 201, 184, WalletSetupDrawing)

/**
 * Props are spread last, so a caller can replace width, height or view box, but not the ink: each
 * path sets the theme's text colour for itself.
 */
export function SecurityAlertLight(props: SvgProps) {
  const { text } = useTheme().colors
  // Even-odd filling turns the inner outline into a hole: a rim of 6 units stays, at the left side
  // from x 6.5 to 12.5.
  return (
    <Svg width={65} height={66} viewBox="0 0 65 66" fill="none" {...props}>
      <Path
        fillRule="evenodd"
        clipRule="evenodd"
        fill={text}
        d="M32.5 3C39 8.2 46.4 11.2 54.6 11.7A4 4 0 0 1 58.5 15.7V32C58.5 46.8 48.6 57.4 33.8 62.6A4 4 0 0 1 31.2 62.6C16.4 57.4 6.5 46.8 6.5 32V15.7A4 4 0 0 1 10.4 11.7C18.6 11.2 26 8.2 32.5 3ZM32.5 10C26.5 14 19.8 16.5 12.5 17.4V32C12.5 43.4 20 51.8 32.5 56.6C45 51.8 52.5 43.4 52.5 32V17.4C45.2 16.5 38.5 14 32.5 10Z"
      />
      <Path
        fillRule="evenodd"
        clipRule="evenodd"
        fill={text}
        d="M32.5 21A3 3 0 0 1 35.5 24V34.5A3 3 0 0 1 29.5 34.5V24A3 3 0 0 1 32.5 21ZM32.5 40.5A3.4 3.4 0 1 1 32.5 47.3A3.4 3.4 0 0 1 32.5 40.5Z"
      />
    </Svg>
  )
}

/** A picture's frame with an open corner, in a box of 12 units. */
const FRAME =
  'M1.5 3A1.5 1.5 0 0 1 3 1.5H5V2.5H3A.5.5 0 0 0 2.5 3V9A.5.5 0 0 0 3 9.5H9A.5.5 0 0 0 9.5 9V7H10.5V9A1.5 1.5 0 0 1 9 10.5H3A1.5 1.5 0 0 1 1.5 9Z'

/**
 * Shown at 24, each unit of this box takes 2, so the frame's line, from 1.5 to 2.5, is 2 wide.
 */
const HISTORY_BOX = '0 0 12 12'

/**
 * The arrow's corner lies at (5.5, 6.5), inside the frame, so it points inwards.
 */
function ReceiveDrawing() {
  return (
    <>
      <Path d={FRAME} fill={COLORS.DARK_PURPLE} />
      <Path d="M10.854 1.854 7.207 5.5H9V6.5H5.5V3H6.5V4.793L10.146 1.146Z" fill={COLORS.DARK_PURPLE} />
    </>
  )
}

/**
 * Here the corner lies at (10.5, 1.5), in the frame's open corner, so the arrow points out.
 */
function SendDrawing() {
  return (
    <>
      <Path d={FRAME} fill={COLORS.DARK_PURPLE} />
      <Path d="M5.146 6.146 8.793 2.5H7V1.5H10.5V5H9.5V3.207L5.854 6.854Z" fill={COLORS.DARK_PURPLE} />
    </>
  )
}

export const HistoryReceiveNFTIconSVG = createArtwork(
  'HistoryReceiveNFTIconSVG',
  24,
  24,
  ReceiveDrawing,
  HISTORY_BOX,
)
export const HistorySendNFTIconSVG = createArtwork('HistorySendNFTIconSVG', 24, 24, SendDrawing, HISTORY_BOX)

function PlaceholderDrawing() {
  // Names the clip path; in a web page a fixed id would be shared by all placeholders shown.
  const clip = useId()
  return (
    <>
      <Defs>
        <ClipPath id={clip}>
          <Circle cx={12} cy={12} r={12} />
        </ClipPath>
      </Defs>
      <Image width={24} height={24} href={{ uri: PLACEHOLDER_PICTURE }} clipPath={`url(#${clip})`} />
    </>
  )
}

export const PlaceholderSVG = createArtwork('PlaceholderSVG', 24, 24, PlaceholderDrawing)
