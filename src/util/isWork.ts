import isEqual from 'fast-deep-equal';

/** Whether something was typed, chosen or added since the fields looked like `before`, which holds only those touched. */
export function isWork<T extends object>(now: T, before: Partial<T>): boolean {
  return (Object.keys(before) as (keyof T)[]).some(name => {
    const value = now[name];
    const isFilled =
      typeof value === 'string' ? value : typeof value === 'object' && value && Object.keys(value).length;
    return !!isFilled && !isEqual(value, before[name]);
  });
}
