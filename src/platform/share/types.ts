export type ShareOutcome =
  /** The channel is the share sheet's name for where the text went, when it tells. */
  | { kind: 'shared'; channel?: string }
  /** There is no share sheet here: the text is on the clipboard instead. */
  | { kind: 'copied' }
  | { kind: 'cancelled' };

/** Rejects when the text could be neither shared nor copied. */
export type ShareText = (text: string) => Promise<ShareOutcome>;
