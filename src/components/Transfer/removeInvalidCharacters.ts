/** Arabic, Persian, Indian and full-width ones. */
const FOREIGN_DIGITS = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९０１２３４５６７８９'

/** Up to the first and from the last sign of it, whatever stands around: a currency, a word. */
const AMOUNT = /[.,]?\d(?:.*\d)?[.,]?/s
/** As in "Rs.500", where the dot belongs to the word. */
const MAY_LEAD = /[\s$€£¥₹]/
const PLAIN = /^\d*[.,]?\d*$/
/** Thousands set apart by one mark, with another one before the fraction or none. India groups by two. */
const GROUPED = /^[1-9]\d{0,2}([., ])(?:\d{2,3}\1)*\d{3}(?:(?!\1)[.,]\d+)?$/
const THOUSAND_OR_FRACTION = /^[1-9]\d{0,2}[.,]\d{3}$/

interface Field {
  /** What stood in the field before. */
  before: string
  /** The decimal sign of the chosen format. */
  sign: string
}

const toPlainCharacters = (text: string, sign: string): string =>
  text
    .replace(/[٠-٩۰-۹०-९０-９]/g, digit => String(FOREIGN_DIGITS.indexOf(digit) % 10))
    .replace(/٫/g, sign)
    .replace(/[،，]/g, ',')
    .replace(/．/g, '.')
    .replace(/[\s'’٬]/g, ' ')

/** Characters that weren't in the field: a key gives one, a paste more. */
function countAdded(before: string, text: string): number {
  const most = Math.min(before.length, text.length)
  let start = 0
  while (start < most && before[start] === text[start]) start++
  let end = 0
  while (end < most - start && before.at(-1 - end) === text.at(-1 - end)) end++
  return text.length - start - end
}

const toDecimal = (text: string): string => {
  const [whole = '', ...fraction] = text.split(/[.,]/)
  return fraction.length > 0 ? `${whole || '0'}.${fraction.join('')}` : whole
}

function readPasted(text: string, sign: string): string | undefined {
  const found = AMOUNT.exec(text)
  if (!found) return undefined
  const [amount] = found
  if (/^[.,]/.test(amount) && !MAY_LEAD.test(text[found.index - 1] ?? ' ')) return undefined
  // Read wrongly it would be a thousand times more or less: only the user's own format can tell.
  if (THOUSAND_OR_FRACTION.test(amount) && !amount.includes(sign)) return undefined
  if (PLAIN.test(amount)) return toDecimal(amount)
  const group = GROUPED.exec(amount)?.[1]
  return group && toDecimal(amount.replaceAll(group, ''))
}

/**
 * What was typed or pasted, as a plain decimal. Typed, both "." and "," separate the fraction. Nothing for a pasted
 * text that is no amount, or might be another one.
 */
export function removeInvalidCharacters(text: string, { before, sign }: Field): string | undefined {
  const plain = toPlainCharacters(text, sign)
  const added = countAdded(before, text)
  if (added > 1) return readPasted(plain, sign)
  const typed = plain.replace(/[^\d.,]/g, '')
  // Whoever has deleted the whole units types others in their place: a zero there would send the cursor to the end.
  if (added === 0 && /^[.,]/.test(typed)) return /\d/.test(typed) ? toDecimal(typed).slice(1) : ''
  return toDecimal(typed)
}
