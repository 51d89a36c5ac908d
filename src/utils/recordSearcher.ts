type Query = string | null | undefined;
type Test<Value> = (query: Query) => (value: Value) => boolean;

/** Every word of the query occurs in the text, in any order and any case. */
const string: Test<unknown> = query => {
  const words = (query ?? '').toLowerCase().split(' ');
  return value =>
    typeof value === 'string' && words.every(word => value.toLowerCase().includes(word));
};

/** One of the listed fields passes its test by itself: words spread over two fields don't match. */
const shape =
  <Field extends string>(
    tests: Readonly<Record<Field, Test<unknown>>>,
  ): Test<Partial<Record<Field, unknown>> | null | undefined> =>
  query => {
    const fields = Object.entries<Test<unknown>>(tests).map(
      ([field, test]) => [field as Field, test(query)] as const,
    );
    return record => fields.some(([field, passes]) => passes(record?.[field]));
  };

/** Builds what filters records by a typed text. */
export const recordSearcher = { string, shape };
