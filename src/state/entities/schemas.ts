import type { Schema } from '../kit';

/** A post as its table keeps it. */
export type Post = { id: string };

export const postSchema: Schema<Post> = { kind: 'post' };
