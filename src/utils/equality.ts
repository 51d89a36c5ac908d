export type Fields = Record<string, unknown>;

/** A record as JSON has them. Anything else, such as a date or a file, is one value. */
export const isRecord = (value: unknown): value is Fields => {
  if (typeof value !== 'object' || value === null) {
    return false;
  }
  const prototype = Object.getPrototypeOf(value);
  return prototype === null || Object.getPrototypeOf(prototype) === null;
};

/** Deep equality of two values. */
export const isEquals = (a: unknown, b: unknown): boolean => {
  if (Object.is(a, b)) {
    return true;
  }
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((item, index) => isEquals(item, b[index]));
  }
  if (a instanceof Date && b instanceof Date) {
    return Object.is(a.getTime(), b.getTime());
  }
  if (!isRecord(a) || !isRecord(b)) {
    return false;
  }
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(b).length &&
    keys.every(key => Object.hasOwn(b, key) && isEquals(a[key], b[key]))
  );
};

/** The fields of `values` that `other` does not hold alike. */
export const diff = <Values extends object>(values: Values, other: object) =>
  Object.fromEntries(
    Object.entries(values).filter(([key, value]) => !isEquals(value, Reflect.get(other, key))),
  ) as Partial<Values>;
