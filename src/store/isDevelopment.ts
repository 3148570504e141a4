/**
 * True only for exactly this text; an unset variable gives false.
 */
export const isDevelopment = process.env.NODE_ENV === 'development'
