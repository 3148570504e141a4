import type { DimensionValue, ViewStyle } from 'react-native'

export type SpacingProps = {
  p?: number
  px?: number
  py?: number
  pl?: number
  pr?: number
  pt?: number
  pb?: number
  m?: number
  mx?: number
  my?: number
  ml?: number
  mr?: number
  mt?: number
  mb?: number
}

export const percent = (value?: number): DimensionValue | undefined =>
  value === undefined ? undefined : `${value}%`

/** A side wins over its axis, and an axis over all sides, as the style model resolves them. */
export function spacingStyle(s: SpacingProps): ViewStyle {
  return {
    padding: s.p,
    paddingHorizontal: s.px,
    paddingVertical: s.py,
    paddingLeft: s.pl,
    paddingRight: s.pr,
    paddingTop: s.pt,
    paddingBottom: s.pb,
    margin: s.m,
    marginHorizontal: s.mx,
    marginVertical: s.my,
    marginLeft: s.ml,
    marginRight: s.mr,
    marginTop: s.mt,
    marginBottom: s.mb,
  }
}
