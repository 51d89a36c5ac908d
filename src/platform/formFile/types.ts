/** A picture or video as the pickers give it. A browser's picker also gives the `file` itself. */
export type MediaFile = { uri: string; name: string; type: string; file?: Blob };

/** Adds a picked file to a form, in the shape that this platform's `fetch` can send. */
export type AppendFile = (form: FormData, field: string, file: MediaFile) => void;
