/*
 * Cuts network names longer than 8 characters to fit the pill.
 */
import { StringUtils } from '@/utils/StringUtils'

const LONGEST = 8

export const formatNetworkName = (name: string): string =>
  StringUtils.truncateTextIfSizeIsGreaterThan(LONGEST, name)
