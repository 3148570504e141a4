/** Everything that is drawn of a stranger's document. What isn't named here is left out. */

const words = (text: string) => new Set(text.trim().split(/\s+/))

/** Drawn where they stand, with what is in them. */
const SHOWN = 'svg g use path rect circle ellipse line polyline polygon text tspan textPath image'

/** Drawn only where something refers to them. */
export const KEPT_APART = words(
  'defs symbol linearGradient radialGradient pattern mask clipPath marker filter',
)

const PARTS = `stop feBlend feColorMatrix feComponentTransfer feComposite feConvolveMatrix feDiffuseLighting
  feDisplacementMap feDistantLight feDropShadow feFlood feFuncA feFuncB feFuncG feFuncR feGaussianBlur feImage feMerge
  feMergeNode feMorphology feOffset fePointLight feSpecularLighting feSpotLight feTile feTurbulence`

export const ELEMENTS = new Set([...words(SHOWN), ...KEPT_APART, ...words(PARTS)])

export const TEXTS = words('text tspan textPath')

/** They have corners that carry markers, and a line that is dashed. */
export const SHAPES = words('path rect circle ellipse line polyline polygon')

/**
 * Only as attributes. Whatever may stand in a style, too, is a property. Not `lengthAdjust`: browsers need seconds for
 * letters that are stretched far.
 */
export const ATTRIBUTES =
  words(`x y width height cx cy r rx ry x1 y1 x2 y2 fx fy fr d points pathLength viewBox
  preserveAspectRatio gradientTransform patternTransform gradientUnits spreadMethod offset patternUnits
  patternContentUnits maskUnits maskContentUnits clipPathUnits filterUnits primitiveUnits markerWidth markerHeight
  markerUnits refX refY orient dx dy rotate textLength startOffset method spacing side xml:space in in2
  result stdDeviation type values tableValues slope intercept amplitude exponent operator k1 k2 k3 k4 mode scale
  xChannelSelector yChannelSelector baseFrequency numOctaves seed stitchTiles radius surfaceScale diffuseConstant
  specularConstant specularExponent azimuth elevation z pointsAtX pointsAtY pointsAtZ limitingConeAngle order
  kernelMatrix divisor bias targetX targetY edgeMode preserveAlpha`)

/** Attributes of shapes and photos that a style may set, too. */
export const SIZES = words('x y width height cx cy r rx ry')

export const PROPERTIES = words(`fill fill-opacity fill-rule stroke stroke-width stroke-opacity stroke-linecap
  stroke-linejoin stroke-miterlimit stroke-dasharray stroke-dashoffset marker marker-start marker-mid marker-end
  paint-order vector-effect color opacity display visibility overflow clip-path clip-rule mask mask-type filter
  mix-blend-mode isolation transform transform-origin transform-box stop-color stop-opacity flood-color flood-opacity
  lighting-color color-interpolation color-interpolation-filters shape-rendering image-rendering text-rendering
  font font-family font-size font-style font-variant font-weight font-stretch letter-spacing word-spacing line-height
  text-anchor text-decoration text-transform dominant-baseline alignment-baseline baseline-shift white-space direction
  unicode-bidi writing-mode background background-color`)

/** Others are left out together with the property: loaded files, and colours that half of the phones don't know. */
export const FUNCTIONS =
  words(`url rgb rgba hsl hsla matrix translate translatex translatey scale scalex scaley rotate
  skewx skewy blur brightness contrast drop-shadow grayscale hue-rotate invert opacity saturate sepia circle ellipse
  inset polygon linear-gradient radial-gradient`)
