/** Whether another record of the list than `current` holds the value in that field. */
const alreadyExists = <T extends object>(
  value: unknown,
  list: readonly T[],
  field: keyof T,
  current?: T,
): boolean => list.some(item => item !== current && item[field] === value)

export const FormUtils = { alreadyExists }
