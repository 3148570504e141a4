/** The package has no types of its own; these are the parts of its tree that are used here. */
declare module 'css-tree/parser' {
  interface Declaration {
    type: 'Declaration'
    property: string
    important: boolean | string
    value: { value: string }
  }
  interface Part {
    type: 'TypeSelector' | 'ClassSelector' | 'IdSelector' | 'Combinator' | 'PseudoClassSelector' | 'Other'
    name: string
  }
  interface Selector {
    children: Iterable<Part>
  }
  interface Rule {
    type: 'Rule'
    prelude: { type: 'SelectorList' | 'Raw'; children: Iterable<Selector> }
    block: { children: Iterable<StyleNode> }
  }
  interface Atrule {
    type: 'Atrule'
    name: string
    prelude: { value: string } | null
    block: { children: Iterable<StyleNode> } | null
  }
  type StyleNode = Rule | Atrule | Declaration | { type: 'Other' }
  interface Options {
    parseValue: false
    parseAtrulePrelude: false
    onParseError: () => void
  }
  export default function parse(css: string, options: Options): { children: Iterable<StyleNode> }
}
