/** A text keeps no more digits than the token has: what stands in the field is what is sent. */
export function cutDigits(text: string, places: number): string {
  const [whole = '', fraction] = text.split('.')
  if (fraction === undefined) return text
  return places > 0 ? `${whole}.${fraction.slice(0, places)}` : whole
}
