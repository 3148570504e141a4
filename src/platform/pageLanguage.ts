/** A phone's app has no page around it. */
export function setPageLanguage(_tag: string): void {}
