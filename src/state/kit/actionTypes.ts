const known = new Map<string, string>();

/** Cached: hundreds of slices share a few action names, and all are converted at startup. */
const toUpperSnake = (text: string) => {
  let spelled = known.get(text);
  if (spelled === undefined) {
    spelled = text.replace(/[A-Z]/g, '_$&').toUpperCase();
    known.set(text, spelled);
  }
  return spelled;
};

/** `fetchMore` becomes FETCH_MORE: the action's key among the slice's `types`. */
export type ActionKey<Name extends string> = Name extends `${infer First}${infer Rest}`
  ? `${First extends Lowercase<First> ? Uppercase<First> : `_${First}`}${ActionKey<Rest>}`
  : '';

export const toActionKey = <Name extends string>(action: Name) =>
  toUpperSnake(action) as ActionKey<Name>;

const makePrefix = (name: string) => `@${name}`;
export const makeApiMountPoint = (name: string) => `@api/${name}`;
export const makeStateMountPoint = (name: string) => `@state/${name}`;

const join = (namespace: string, action: string) =>
  `${toUpperSnake(namespace)}_${toUpperSnake(action)}`;

/** `actionType('votePosts', 'fetch')` is "@VOTE_POSTS_FETCH": an action of a request slice. */
export const actionType = (slice: string, action: string) => join(makePrefix(slice), action);

/** `stateActionType('credentials', 'clear')` is "@STATE/CREDENTIALS_CLEAR": one of a local slice. */
export const stateActionType = (slice: string, action: string) =>
  join(makeStateMountPoint(slice), action);

/** Signing out: every slice that is not marked to survive it starts afresh. */
export const SIGN_OUT = stateActionType('credentials', 'clear');
