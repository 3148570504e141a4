/** What one text element draws without holding up a slow phone. */
const LONGEST = 600
const MOST_LINES = 12

/** Nothing that belongs to the character before it may begin a part. */
const CONTINUES = /^(?:\p{M}|\u200d|[\udc00-\udfff]|[\u{1f3fb}-\u{1f3ff}])/u
const MOST_JOINED = 50

function endOfPart(text: string, start: number): number {
  const window = text.slice(start, start + LONGEST)
  let lineEnd = -1
  for (let lines = 0; lines < MOST_LINES; lines++) {
    const next = window.indexOf('\n', lineEnd + 1)
    if (next === -1) break
    lineEnd = next
    if (lines === MOST_LINES - 1) return start + lineEnd + 1
  }
  if (start + window.length === text.length) return text.length
  if (lineEnd > LONGEST / 2) return start + lineEnd + 1
  const space = window.lastIndexOf(' ')
  if (space > LONGEST / 2) return start + space + 1
  let end = start + LONGEST
  for (let tried = 0; tried < MOST_JOINED; tried++) {
    if (!CONTINUES.test(text.slice(end, end + 2)) && text[end - 1] !== '\u200d') return end
    end--
  }
  return start + LONGEST
}

/** A text of any length in pieces for a list. Joined again they are the text, letter for letter. */
export function textParts(text: string): string[] {
  const parts: string[] = []
  for (let start = 0; start < text.length; ) {
    const end = endOfPart(text, start)
    parts.push(text.slice(start, end))
    start = end
  }
  return parts.length > 0 ? parts : ['']
}
