/** Anything else, such as a script or a file, must never be opened as a page. */
export function isWebAddress(url: string): boolean {
  try {
    return /^https?:$/.test(new URL(url).protocol)
  } catch {
    return false
  }
}

/** What a web view may open: the pages of a site, and what they make themselves. */
export const pageOrigins = ['http://', 'https://', 'about:*', 'blob:']
