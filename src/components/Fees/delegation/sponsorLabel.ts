/** What people know a sponsor by: host and path. */
export function sponsorLabel(url: string): string {
  try {
    const { host, pathname } = new URL(url)
    return host + pathname
  } catch {
    return url
  }
}
