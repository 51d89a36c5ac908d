export type Action<Payload = unknown, Meta = unknown> = {
  type: string;
  payload?: Payload;
  meta?: Meta;
};

/**
 * The whole store. Each entry is known only to the slice mounted there, so that no type has to know
 * them all: read it through the slice's selectors.
 */
export type AppState = Readonly<Record<string, unknown>>;

/**
 * What a slice does when an action arrives: the fields to change, or nothing. The action's type is
 * given where the handler is written: `(state, action: Action<Vote>) => …`.
 */
type Handler<State> = (state: State, action: never) => Partial<State> | undefined;
export type Handlers<State> = Readonly<Record<string, Handler<State>>>;

export type Reducer<State = unknown> = {
  (state: State | undefined, action: Action): State;
  initialState: State;
  /** The store hands an action only to the slices that list its type here. */
  handledTypes: readonly string[];
};

export type EpicStore = {
  dispatch(action: Action): unknown;
  getState(): AppState;
  /** Aborted at the next sign-out: what is still running then ends without a trace. */
  getSession(): AbortSignal;
};

/** Work that starts with an action of one type, after the reducers have seen it. */
export type Epic = {
  type: string;
  run(action: Action, store: EpicStore): void;
};

/**
 * How a slice is kept on the phone between runs: whole, or without the named fields. `windows` says what
 * becomes of it where a browser has the app open in several windows, which keep their slices in one place:
 * - `follow`: each takes over what another one has written;
 * - `own`: each keeps its own, and what a closed one has left is taken up by the next that is opened.
 *
 * Any other slice is read at the start alone.
 */
export type Persistence = { except?: readonly string[]; windows?: 'follow' | 'own' };

/** A reducer whose state the store need not know. */
type Joinable<R extends Reducer> = Pick<R, 'initialState' | 'handledTypes'> &
  ((state: undefined, action: Action) => unknown);

export type Slice = {
  mountPoint: string;
  types: Readonly<Record<string, string>>;
  creators: Readonly<Record<string, (...args: never[]) => Action>>;
  reducer: Joinable<Reducer>;
  selectors: Readonly<Record<string, (state: AppState, ...args: never[]) => unknown>>;
  epics?: readonly Epic[];
  persisted?: Persistence;
};

/** What the store needs of a slice. */
export type SliceCore = Pick<Slice, 'mountPoint' | 'reducer' | 'epics' | 'persisted'>;
