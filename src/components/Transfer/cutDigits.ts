/** A text keeps no more digits than the token has: what stands in the field is what is sent. */
export function cutDigits(text: string, places: number): string {
  const [whole = '', fraction] = text.split('.')
  if (fraction === undefined) return text
  // The sign stays even without digits: otherwise the next ones typed would make 15 of 1.5.
  return `${whole}.${fraction.slice(0, places)}`
}
