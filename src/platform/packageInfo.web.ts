/** The page loads its script itself, from a place that knows nothing of this application. */
export const getPackageInfo = (): Record<string, string> => ({})
