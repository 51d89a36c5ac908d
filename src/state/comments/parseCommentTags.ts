import type { CommentTag } from '@/api/records/comments';

export type BodyNode =
  | { type: 'text'; value: string }
  | { type: 'tag'; dataType: CommentTag['type']; value: string; link?: string; id: string };

const escapeRegExp = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Splits a stored body, in which a mention is "@" and an id, into what a row draws. */
export const parseCommentTags = (text = '', tags: readonly CommentTag[] = []): BodyNode[] => {
  const known = tags.filter(({ id }) => id !== '');
  if (known.length === 0) {
    return [{ type: 'text', value: text }];
  }
  // The ids are other people's input. Longer ones go first, or "@12" would match inside "@123".
  const pattern = known
    .map(({ id }) => id)
    .sort((a, b) => b.length - a.length)
    .map(id => `@${escapeRegExp(id)}`)
    .join('|');
  return text.split(new RegExp(`(${pattern})`)).map(piece => {
    const tag = known.find(({ id }) => id === piece.replace('@', ''));
    return tag
      ? { type: 'tag', dataType: tag.type, value: tag.text, link: tag.link, id: tag.id }
      : { type: 'text', value: piece };
  });
};
