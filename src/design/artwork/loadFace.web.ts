/**
 * A browser fetches a face when a text first needs it, and holds that text back until then: there is nothing
 * to wait for. The library would measure hidden texts until each face shows in them.
 */
export async function loadFace(name: string, source: number): Promise<void> {
  const faces = document.fonts as unknown as Set<FontFace>
  // In the browser build an asset is its address.
  faces.add(new FontFace(name, `url(${JSON.stringify(String(source))})`))
}
