import { type Fields, isRecord } from '@/utils/equality';
import type { Kind } from '../entities/tables';

declare const record: unique symbol;

/** How one kind of record is normalised: taken out of an answer and stored once, under its id. */
export type Schema<Item = unknown> = {
  kind: Kind;
  /** A phantom type: the record as it is stored. */
  [record]?: Item;
  /** Reads the id of the record as the server sent it. Without it: `_id`, else `id`. */
  getId?: (raw: Fields) => unknown;
  /** Makes the record to store; `parent` is the stored record around it. */
  process?: (raw: Fields, parent: Fields | undefined) => Fields;
  /** The fields that hold further records, in the order in which they are taken out. */
  nested?: () => Readonly<Record<string, Layout>>;
};

/** Chooses the layout of each member by what it holds; the member becomes {`id`, `schema`}. */
export type Union = {
  choose: (raw: Fields) => { schema: string; layout: Layout } | undefined;
};

/** Where the records stand in an answer: a schema, a list of one, or fields that hold layouts. */
export type Layout = Schema | Union | readonly [Layout] | { readonly [field: string]: Layout };

type Entities = Partial<Record<Kind, Record<string, Fields>>>;
export type Normalized<Result = unknown> = { result: Result; entities: Entities };

/** An answer as a slice stores it: ids in place of the records that its layout names. */
export type Stored<Answer, L> = L extends Schema
  ? string
  : L extends Union
    ? { id: unknown; schema: string }
    : L extends readonly [infer Member]
      ? Answer extends readonly (infer Item)[]
        ? Stored<Item, Member>[]
        : Answer
      : L extends object
        ? {
            [Field in keyof Answer]: Field extends keyof L
              ? Stored<Answer[Field], L[Field]>
              : Answer[Field];
          }
        : Answer;

const isSchema = (layout: Layout): layout is Schema =>
  'kind' in layout && typeof layout.kind === 'string';
const isUnion = (layout: Layout): layout is Union =>
  'choose' in layout && typeof layout.choose === 'function';
const isList = (layout: Layout): layout is readonly [Layout] => Array.isArray(layout);

const getDefaultId = ({ _id, id }: Fields) => _id || id;

/** Normalises an answer: the records by kind and id, and the answer with ids in their places. */
export const normalize = (answer: unknown, layout: Layout): Normalized => {
  const entities: Entities = {};

  const visitFields = (record: Fields, layouts: Readonly<Record<string, Layout>>) => {
    for (const field in layouts) {
      const value = record[field];
      const at = layouts[field] as Layout;
      if (value === undefined || value === null) {
        continue;
      }
      if (isList(at) && !Array.isArray(value)) {
        // Readers expect an array or nothing.
        delete record[field];
      } else {
        record[field] = visit(value, at, record);
      }
    }
    return record;
  };

  const visitRecord = (raw: Fields, schema: Schema, parent: Fields | undefined) => {
    const id = (schema.getId ?? getDefaultId)(raw);
    if (id === undefined || id === null) {
      // Nothing could find it again by its id.
      return undefined;
    }
    const record = { ...(schema.process?.(raw, parent) ?? raw) };
    visitFields(record, schema.nested?.() ?? {});
    const table = entities[schema.kind] ?? {};
    entities[schema.kind] = table;
    const key = String(id);
    table[key] = { ...table[key], ...record };
    return id;
  };

  const visit = (value: unknown, at: Layout, parent: Fields | undefined): unknown => {
    if (isList(at)) {
      return Array.isArray(value)
        ? value.map(item => visit(item, at[0], parent)).filter(item => (item ?? null) !== null)
        : value;
    }
    if (!isRecord(value)) {
      return value;
    }
    if (isSchema(at)) {
      return visitRecord(value, at, parent);
    }
    if (isUnion(at)) {
      const choice = at.choose(value);
      return choice ? { id: visit(value, choice.layout, parent), schema: choice.schema } : value;
    }
    return visitFields({ ...value }, at as Readonly<Record<string, Layout>>);
  };

  return { result: visit(answer, layout, undefined), entities };
};
