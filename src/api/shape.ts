import { isRecord } from '@/utils/equality';
import { toNumber, toText } from '@/utils/fields';
import type { Keyed } from './records/common';

/** Gives what the server sent as a value of the type, or nothing if it can't be made one. */
export type Shape<Value> = (sent: unknown) => Value | undefined;

/** The type of what a shape gives: `type OrderRecord = ValueOf<typeof order>`. */
export type ValueOf<FieldShape> = FieldShape extends Shape<infer Value> ? Value : never;

type Needed<Value> = Shape<Value> & { isNeeded: true };
type Defaulted<Value> = (sent: unknown) => Value;

type FieldShapes = Readonly<Record<string, Shape<unknown>>>;

/** Names of the fields that a fitted record always has. */
type SureNames<Fields extends FieldShapes> = {
  [Name in keyof Fields]: Fields[Name] extends { isNeeded: true }
    ? Name
    : undefined extends ReturnType<Fields[Name]>
      ? never
      : Name;
}[keyof Fields];

// With `Name` as a type parameter, the editor shows the fields' comments.
type SureFields<Fields extends FieldShapes, Name extends keyof Fields> = {
  [Field in Name]: ValueOf<Fields[Field]>;
};
type OtherFields<Fields extends FieldShapes, Name extends keyof Fields> = {
  [Field in Name]?: ValueOf<Fields[Field]>;
};
/** One record of two. With `unknown` the editor shows its fields instead of this name. */
type Merged<Type> = { [Name in keyof Type]: Type[Name] } & unknown;

/** The type of a record with these fields. */
export type RecordOf<Fields extends FieldShapes> = Merged<
  SureFields<Fields, SureNames<Fields>> &
    OtherFields<Fields, Exclude<keyof Fields, SureNames<Fields>>>
>;

export const text: Shape<string> = toText;
export const number: Shape<number> = toNumber;
export const flag: Shape<boolean> = sent => (typeof sent === 'boolean' ? sent : undefined);
/** One of several words. Others pass too, since the server adds kinds and states as it grows. */
export const word = <Word extends string>() => text as Shape<Word>;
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

export const nullable =
  <Value>(shape: Shape<Value>): Shape<Value | null> =>
  sent =>
    sent === null ? null : shape(sent);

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

/** Fields that have no shape stay as they came. */
export const record = <Fields extends FieldShapes>(shapes: Fields): Shape<RecordOf<Fields>> => {
  const entries = Object.entries(shapes);
  return sent => {
    if (!isRecord(sent)) {
      return undefined;
    }
    const fitted: Record<string, unknown> = { ...sent };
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
    return fitted as RecordOf<Fields>;
  };
};

/** A record that is dropped when it has neither `_id` nor `id`. */
export const keyed = <Fields extends FieldShapes>(
  fields: Fields,
): Shape<Keyed & RecordOf<Fields>> => {
  const shape = record({ _id: text, id: text, ...fields });
  return sent =>
    isRecord(sent) && (text(sent._id) || text(sent.id))
      ? (shape(sent) as Keyed & RecordOf<Fields>)
      : undefined;
};
