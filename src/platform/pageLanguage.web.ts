/** Screen readers speak by it, and Japanese and Chinese draw many of the same characters differently. */
export function setPageLanguage(tag: string): void {
  document.documentElement.lang = tag
}
