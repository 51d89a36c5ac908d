import { isEquals } from './equality';

/** The fields of `values` that `reference` has otherwise, or not at all. */
export function diff<Values extends object>(values: Values, reference: object): Partial<Values> {
  const known = new Map(Object.entries(reference));
  const changed = Object.entries(values).filter(
    ([name, value]) => !isEquals(value, known.get(name)),
  );
  return Object.fromEntries(changed) as Partial<Values>;
}
