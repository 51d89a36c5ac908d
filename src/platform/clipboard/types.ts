/** Rejects when the text did not get there: a browser may refuse. */
export type CopyText = (text: string) => Promise<void>;
