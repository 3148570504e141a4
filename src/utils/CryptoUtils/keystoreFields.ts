/** The value at a path such as "crypto/kdfparams/n", whatever the letter case of the names in the file. */
function readField(record: unknown, path: string): unknown {
  return path.split('/').reduce<unknown>((value, name) => {
    if (typeof value !== 'object' || value === null) return undefined
    return Object.entries(value).find(([key]) => key.toLowerCase() === name)?.[1]
  }, record)
}

export const readText = (record: unknown, path: string): string => String(readField(record, path) ?? '')

/** Not a number when the field is missing. */
export const readInteger = (record: unknown, path: string): number =>
  Number.parseInt(readText(record, path), 10)
