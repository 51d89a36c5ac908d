import type { texts } from './en/texts';

type Texts = typeof texts;
type PluralForms = { readonly zero?: string; readonly one: string; readonly other: string };
type Entry = string | PluralForms;

type KeysIn<Group> = {
  [Name in keyof Group & string]: Group[Name] extends Entry
    ? Name
    : `${Name}.${KeysIn<Group[Name]>}`;
}[keyof Group & string];

type GroupsIn<Group> = {
  [Name in keyof Group & string]: Group[Name] extends Entry
    ? never
    : Name | `${Name}.${GroupsIn<Group[Name]>}`;
}[keyof Group & string];

type EntryAt<Group, Key> = Key extends keyof Group
  ? Group[Key]
  : Key extends `${infer Name extends keyof Group & string}.${infer Rest}`
    ? EntryAt<Group[Name], Rest>
    : never;

type PlaceholdersIn<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Name | PlaceholdersIn<Rest>
  : Text extends `${string}%{${infer Name}}${infer Rest}`
    ? Name | PlaceholdersIn<Rest>
    : never;

type PlaceholdersOf<Found> = Found extends PluralForms
  ? 'count' | PlaceholdersIn<Found[keyof Found]>
  : PlaceholdersIn<Found>;

type PlaceholdersAt<Key extends TextKey> = Key extends TextKey
  ? PlaceholdersOf<EntryAt<Texts, Key>>
  : never;

/** Names one text: its area, perhaps a group in it, and its own name ("orderTimeline.inTransit"). */
export type TextKey = KeysIn<Texts>;

/** Names an area or a group of texts ("orders.state"). */
export type GroupKey = GroupsIn<Texts>;

/** The keys of texts that need no values, for tables and properties that hold a key. */
export type PlainTextKey = {
  [Key in TextKey]: [PlaceholdersAt<Key>] extends [never] ? Key : never;
}[TextKey];

export type Value = string | number;

/** What `t` takes after the key: nothing, or a value for each placeholder of the text. */
export type ValuesFor<Key extends TextKey> = [PlaceholdersAt<Key>] extends [never]
  ? []
  : [values: { readonly [Name in PlaceholdersAt<Key>]: Value }];
