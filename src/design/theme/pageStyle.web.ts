// Each face is loaded under a name of its own, without a weight: browsers would thicken the bold ones again.
const STYLE = `
  * { font-synthesis: style }
  input:focus-visible, textarea:focus-visible { outline: none }
  :focus-visible { outline: 2px solid currentColor; outline-offset: 2px }
`

if (typeof document !== 'undefined') {
  const element = document.createElement('style')
  element.textContent = STYLE
  document.head.append(element)
}

export {}
