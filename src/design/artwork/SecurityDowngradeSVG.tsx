import { createArtwork } from './createArtwork'
import { SecurityDowngradeDrawing } from './drawings/SecurityDowngradeDrawing'

/** In a module of its own: a wallet that can't be opened shows it before the other illustrations are there. */
export const SecurityDowngradeSVG = createArtwork('SecurityDowngradeSVG', 254, 230, SecurityDowngradeDrawing)
