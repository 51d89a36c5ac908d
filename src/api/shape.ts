import { type Fields, isRecord } from '@/utils/equality';
import { toNumber, toText } from '@/utils/fields';
import type { Keyed } from './records/common';

/** Gives what the server sent as a value of the type, or nothing if it can't be made one. */
export type Shape<Value> = (sent: unknown) => Value | undefined;

type Needed<Value> = Shape<Value> & { isNeeded: true };
type Defaulted<Value> = (sent: unknown) => Value;
type Nullable<Value> = Shape<Value | null> & { keepsNull: true };

/** Any text passes for one of several: the server adds kinds and states as it grows. */
type Open<Value> = Value extends string ? string : Value;

/** A shape for every field of a type. That of a required field says what happens without it. */
export type FieldShapes<Type> = {
  [Name in keyof Required<Type>]: unknown extends Type[Name]
    ? Shape<unknown>
    : null extends Type[Name]
      ? Nullable<Open<NonNullable<Type[Name]>>>
      : undefined extends Type[Name]
        ? Shape<Open<NonNullable<Type[Name]>>>
        : Needed<Open<Type[Name]>> | Defaulted<Open<Type[Name]>>;
};

export const text: Shape<string> = toText;
export const number: Shape<number> = toNumber;
export const flag: Shape<boolean> = sent => (typeof sent === 'boolean' ? sent : undefined);
/** For what the app only hands back to the server. */
export const anything: Shape<unknown> = sent => sent;

const MAX_COUNT = 1000;

/** A number of things that a view makes one by one. */
export const count: Shape<number> = sent => {
  const value = number(sent);
  return value === undefined || value < 0 ? undefined : Math.min(Math.floor(value), MAX_COUNT);
};

export const oneOf =
  <Name extends string>(...names: Name[]): Shape<Name> =>
  sent =>
    names.find(name => name === sent);

/** Formatting a date that can't be read throws. */
export const date: Shape<string> = sent =>
  typeof sent === 'string' && /^\d{4}-\d\d/.test(sent) && !Number.isNaN(Date.parse(sent))
    ? sent
    : undefined;

/** Without this field, the record around it is dropped. */
export const needed = <Value>(shape: Shape<Value>): Needed<Value> =>
  Object.assign((sent: unknown) => shape(sent), { isNeeded: true as const });

export const or =
  <Value>(shape: Shape<Value>, fallback: NoInfer<Value>): Defaulted<Value> =>
  sent =>
    shape(sent) ?? fallback;

export const nullable = <Value>(shape: Shape<Value>): Nullable<Value> =>
  Object.assign((sent: unknown) => (sent === null ? null : shape(sent)), {
    keepsNull: true as const,
  });

export const either =
  <First, Second>(first: Shape<First>, second: Shape<Second>): Shape<First | Second> =>
  sent =>
    first(sent) ?? second(sent);

/** For records that hold one another. */
export const later =
  <Value>(getShape: () => Shape<Value>): Shape<Value> =>
  sent =>
    getShape()(sent);

/** Entries that don't fit are left out. */
export const list =
  <Item>(item: Shape<Item>): Shape<Item[]> =>
  sent =>
    Array.isArray(sent)
      ? sent.map(entry => item(entry)).filter(entry => entry !== undefined)
      : undefined;

export const listOrEmpty = <Item>(item: Shape<Item>) => or(list(item), []);

/** A record with names of the server's choice, and values of one shape. */
export const table =
  <Value>(value: Shape<Value>): Shape<Record<string, Value>> =>
  sent =>
    isRecord(sent)
      ? Object.fromEntries(
          Object.entries(sent).flatMap(([name, entry]) => {
            const fitted = value(entry);
            return fitted === undefined ? [] : [[name, fitted]];
          }),
        )
      : undefined;

/** `record` without the compiler's check of the fields, for a type that it can't see through. */
export const fitFields = <Type>(shapes: Readonly<Record<string, Shape<unknown>>>): Shape<Type> => {
  const entries = Object.entries(shapes);
  return sent => {
    if (!isRecord(sent)) {
      return undefined;
    }
    const fitted: Fields = { ...sent };
    for (const [name, shape] of entries) {
      const value = shape(sent[name]);
      if (value === undefined && 'isNeeded' in shape) {
        return undefined;
      }
      // Records are merged into the stored ones: null clears a field, nonsense leaves it as it was.
      if (value !== undefined || sent[name] === null) {
        fitted[name] = value;
      } else if (name in fitted) {
        delete fitted[name];
      }
    }
    return fitted as Type;
  };
};

/** Fields that the type doesn't name stay as they came. */
export const record = <Type>(fields: NoInfer<FieldShapes<Type>>) => fitFields<Type>(fields);

/** A record that is dropped when it has neither `_id` nor `id`. */
export const keyed = <Type extends Keyed>(
  fields: NoInfer<FieldShapes<Omit<Type, keyof Keyed>>>,
): Shape<Type> => {
  const shape = fitFields<Type>({ _id: text, id: text, ...fields });
  return sent => (isRecord(sent) && (text(sent._id) || text(sent.id)) ? shape(sent) : undefined);
};
