/** Writes the vector drawings as components: `npx tsx scripts/artwork/buildComponents.ts`. */
import { execFileSync } from 'node:child_process'
import { mkdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { illustrations } from './illustrations'
import { logos } from './logos'
import type { Drawing } from './svg'

const folder = path.resolve(__dirname, '../../src/design/artwork/drawings')

const camel = (name: string) => name.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase())

/**
 * Rewrites SVG markup as JSX through a chain of text replacements whose order matters. Unused
 * gradients go first, while their tags are still in lower case; only then are tags capitalised and
 * gathered, so the import names just the elements that remain.
 */
function toComponent(name: string, { body }: Drawing): string {
  const elements = new Set<string>()
  const defined = [...body.matchAll(/<(?:linearGradient|clipPath) id="(\w+)"/g)].map(match => match[1]!)
  // An id counts as used when the body holds url(#id) for it. If none is used, the component gets
  // no `useId` call and no React import.
  const drawn = defined.filter(id => body.includes(`url(#${id})`))
  const jsx = body
    .replace(/<linearGradient id="(\w+)".*?<\/linearGradient>/gs, (element, id: string) =>
      drawn.includes(id) ? element : '',
    )
    .replace(/<defs><\/defs>/g, '')
    .replace(/<(\/?)(\w+)/g, (_, slash: string, tag: string) => {
      const element = tag[0]!.toUpperCase() + tag.slice(1)
      elements.add(element)
      return `<${slash}${element}`
    })
    .replace(/ ([a-z]+(?:-[a-z]+)+)=/g, (_, attribute: string) => ` ${camel(attribute)}=`)
    // Equal ids of two drawings on one page would share one gradient, and lose it when its owner is hidden.
    .replace(/ id="(\w+)"/g, (whole, id: string) => (drawn.includes(id) ? ` id={\`\${id}${id}\`}` : whole))
    .replace(/"url\(#(\w+)\)"/g, (_, id: string) => `{\`url(#\${id}${id})\`}`)
    .replace(/\d*\.\d{6,}/g, number => String(Math.round(Number(number) * 1e5) / 1e5))
    .replace(/"\{color\}"/g, '{color}')
  // A drawing with a {color} placeholder becomes a component with a `color` prop; the others take
  // no props.
  const coloured = jsx.includes('{color}')
  return `// Written by scripts/artwork/buildComponents.ts: change the drawing there.
${drawn.length ? "import { useId } from 'react'\n" : ''}import { ${[...elements].sort().join(', ')} } from 'react-native-svg'

export function ${name}Drawing(${coloured ? '{ color }: { color: string }' : ''}) {
  ${drawn.length ? 'const id = useId()\n  ' : ''}return <>${jsx}</>
}
`
}

mkdirSync(folder, { recursive: true })
// If both records hold the same name, the illustration wins, as it is spread last.
for (const [name, drawing] of Object.entries({ ...logos, ...illustrations }))
  writeFileSync(path.join(folder, `${name}Drawing.tsx`), toComponent(name, drawing))
// Formats what was just written. A failing check throws here, when the files are already on disk.
execFileSync('npx', ['biome', 'check', '--write', '--unsafe', folder], { stdio: 'inherit' })
