/** Scheme, host and port; nothing for a text that is no URL. */
export function originOf(href: string): string | undefined {
  try {
    const { origin, protocol, host } = new URL(href)
    // Schemes of apps have the origin "null", which would make all of them equal.
    return origin === 'null' ? `${protocol}//${host}` : origin
  } catch {
    return undefined
  }
}

export function hasSameOrigin(href: string): (entry: { href: string }) => boolean {
  const origin = originOf(href)
  return entry => entry.href === href || (origin !== undefined && originOf(entry.href) === origin)
}
