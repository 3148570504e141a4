/** The browser keeps its pictures itself, and a page can't clear them. */
export async function clearPictureCache(): Promise<void> {}
