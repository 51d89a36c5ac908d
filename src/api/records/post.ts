/** A look, a review or a live show, as the server sends it. */
export type PostRecord = { id: string };
