// For the top layers only: lower ones import the file that they need.
export * from '@/types'
export * from './abis'
export * from './currencies'
export * from './ecosystem'
export * from './endpoints'
export * from './networks'
export * from './routes'
export * from './tokens'
