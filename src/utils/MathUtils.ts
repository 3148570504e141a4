/**
 * Negative odd numbers count too: -3 % 2 is -1, not 0.
 */
export const MathUtils = { getOdd: (n: number): boolean => n % 2 !== 0 }
