const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1)

const toUppercase = (text: string): string => text.toUpperCase()

const truncateTextIfSizeIsGreaterThan = (size: number, text: string): string =>
  text.length > size ? `${text.slice(0, size).trim()}...` : text

export const StringUtils = { capitalize, toUppercase, truncateTextIfSizeIsGreaterThan }
