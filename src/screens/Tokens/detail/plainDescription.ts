/** The market service writes its descriptions in HTML. */
export function plainDescription(descriptions: Record<string, string> | undefined, language: string): string {
  const text = descriptions?.[language] ?? descriptions?.en ?? ''
  return text.replace(/<\/?[a-z][^>]*>/gi, '').trim()
}
