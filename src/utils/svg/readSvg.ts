/** Letters of a document and all that are in it, embedded photos apart. Beyond this a phone is busy with reading alone. */
const LONGEST_SVG = 1_500_000

export class HostileSvg extends Error {
  override readonly name = 'HostileSvg'
}

/** Milliseconds, about half a frame. */
const AT_ONCE = 8

/** One for a document and all that are in it. */
export class Budget {
  private room = 500_000
  private letters = LONGEST_SVG
  private since = Date.now()

  /** Lets the screen answer while a long document is read. */
  async breathe(): Promise<void> {
    if (Date.now() - this.since < AT_ONCE) return
    await new Promise(resolve => setTimeout(resolve))
    this.since = Date.now()
  }

  read(text: string): void {
    this.letters -= text.length
    if (this.letters < 0) throw new HostileSvg('Too long')
  }

  /** Steps of reading styles and of following references; each takes less than a microsecond on a computer. */
  spend(steps: number): void {
    this.room -= steps
    if (this.room < 0) throw new HostileSvg('Takes too long')
  }
}

/** Drawing programs declare a dozen names. */
const LONGEST_DECLARATIONS = 20_000

const DOCTYPE = /^<!DOCTYPE[^[>]*(?:\[([^\]]*)\]\s*)?>/i
const ENTITY = /<!ENTITY\s+([\w.:-]+)\s+(?:"([^"]*)"|'([^']*)')\s*>/g

/** Without search patterns that look for the same end again and again: a stranger would write a million starts. */
function withoutInstructions(text: string): string {
  const [first = '', ...others] = text.split('<?')
  return first + others.map(part => part.slice(part.indexOf('?>') + 2)).join('')
}

/** Puts the text of each entity where it is named. A few of them can stand for thousands of millions of letters. */
function expandEntities(text: string, declarations: string): string {
  const entities = new Map(
    [...declarations.matchAll(ENTITY)].map(([, name = '', double, single]) => [name, double ?? single ?? '']),
  )
  if (entities.size === 0) return text
  let expanded = text
  for (let round = 0; round < 8; round++) {
    let room = LONGEST_SVG
    let isChanged = false
    expanded = expanded.replace(/&([\w.:-]+);/g, (whole, name: string) => {
      const meaning = entities.get(name)
      if (meaning === undefined) return whole
      isChanged = true
      room -= meaning.length
      if (room < 0) throw new HostileSvg('Entities grow beyond measure')
      return meaning
    })
    if (!isChanged) return expanded
  }
  throw new HostileSvg('Entities within entities')
}

/**
 * The document as plain text, and nothing that readers could understand in different ways: no entities of its own,
 * other encodings, or instructions to load something. Only this text may be judged and drawn.
 */
export function readSvg(bytes: Uint8Array): string {
  const text = withoutInstructions(new TextDecoder().decode(bytes).replace(/^\ufeff/, ''))
  const start = text.search(/<!DOCTYPE/i)
  if (start < 0) return text.trim()
  const [doctype, declarations = ''] = DOCTYPE.exec(text.slice(start)) ?? []
  if (!doctype || declarations.length > LONGEST_DECLARATIONS) throw new HostileSvg('Strange declarations')
  return expandEntities(text.slice(0, start) + text.slice(start + doctype.length), declarations).trim()
}

/** By their type, nobody takes them for anything else. */
const PHOTO = /data:image\/(?:png|jpe?g|gif|webp);base64,[\w+/=\s]+/gi
const WRITTEN_BREAK = /&#(?:10|13|x0*[ad]);/gi

/** Photos inside the document are the larger part of many: they are kept beside it, and not read letter by letter. */
export function takePhotos(svg: string): { text: string; photos: string[] } {
  const photos: string[] = []
  const text = svg.replace(WRITTEN_BREAK, ' ').replace(PHOTO, photo => `photo:${photos.push(photo) - 1}`)
  return { text, photos }
}
