/** Thousands set apart by one mark, with the other before the fraction or none: only a pasted amount has that. */
const GROUPED = /^\d{1,3}(?:(?:,\d{3})+\.\d+|(?:\.\d{3})+,\d+|(?:,\d{3}){2,}|(?:\.\d{3}){2,})$/

/** As in "1e3" or "0x10": without its letters it would be another number. */
const LETTER_WITHIN = /\d\D*[a-z].*\d/i

/**
 * What was typed or pasted, as a plain decimal. Both "." and "," separate the fraction. Nothing for a text
 * that is no amount.
 */
export function removeInvalidCharacters(text: string): string | undefined {
  if (LETTER_WITHIN.test(text)) return undefined
  const marks = text.replace(/[^\d.,]/g, '')
  if (GROUPED.test(marks)) {
    const group = marks.includes(',') && marks.indexOf(',') < (marks.indexOf('.') + 1 || Infinity) ? ',' : '.'
    return marks.replaceAll(group, '').replace(',', '.')
  }
  const [whole = '', ...fraction] = marks.split(/[.,]/)
  return fraction.length > 0 ? `${whole || '0'}.${fraction.join('')}` : whole
}
