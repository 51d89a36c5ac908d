import type { GroupKey, TextKey, Value, ValuesFor } from './keys';

type Node = string | { readonly [name: string]: Node };

const placeholder = /\{\{(\w+)\}\}|%\{(\w+)\}/g;

let table: Node | undefined;

/** Built lazily at the first lookup: the table is long, and startup needs none of it. */
function getTable(): Node {
  table ??= (require('./en/texts') as typeof import('./en/texts')).texts;
  return table;
}

function pluralForm(forms: object, count: unknown): 'zero' | 'one' | 'other' {
  if (count === 0 && 'zero' in forms) {
    return 'zero';
  }
  return count === 1 ? 'one' : 'other';
}

function lookUp(key: string, values: { readonly [name: string]: unknown }): string | undefined {
  let node: Node | undefined = getTable();
  for (const name of key.split('.')) {
    node = typeof node === 'object' && Object.hasOwn(node, name) ? node[name] : undefined;
  }
  if (typeof node === 'object') {
    node = node[pluralForm(node, values['count'])];
  }
  if (typeof node !== 'string') {
    return undefined;
  }
  // One pass with a function: a value such as "$12.50" must arrive as it is.
  return node.replace(placeholder, (_, braces?: string, percent?: string) =>
    String(values[braces ?? percent ?? ''] ?? ''),
  );
}

/**
 * The text of a key, with its placeholders filled. Where a text has plural forms, the number `count`
 * chooses among them; a count that is already written as text ("1.2k") takes the plural.
 */
export function t<Key extends TextKey>(key: Key, ...values: ValuesFor<Key>): string;
export function t(key: string, values = {}): string {
  return lookUp(key, values) ?? '';
}

/**
 * The text that a group of texts has for a value that came from outside, such as an order's status;
 * `defaultValue` where it has none.
 */
export function tFromData(
  group: GroupKey,
  name: string,
  values: { readonly defaultValue: string; readonly [name: string]: Value },
): string {
  return lookUp(`${group}.${name}`, values) ?? values.defaultValue;
}
