const SIGNS = [/^.{6,}$/s, /[a-z]/i, /\d/, /[^a-z\d]/i]

export const STRONG = SIGNS.length

/** One point for each: the length, a letter, a digit, and any other character. */
export const passwordStrength = (password: string): number => SIGNS.filter(sign => sign.test(password)).length
