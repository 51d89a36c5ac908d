const URL_REGEX = /(https?:\/\/)?(www\.)?[a-z0-9]+([-.][a-z0-9]+)*\.[a-z]{2,5}(:\d{1,5})?(\/\S+)?/g;
const DEEPLINK_REGEX = /ostivan:\/\/\S+/g;

export type Piece = { kind: 'url' | 'deepLink' | 'text'; text: string };

/** `test` would remember its place in a global pattern, and skip every other link. */
const holds = (text: string, pattern: RegExp) => text.search(pattern) >= 0;

const toPiece = (text: string, place: number): Piece => {
  if (holds(text, URL_REGEX)) {
    return { kind: 'url', text };
  }
  if (holds(text, DEEPLINK_REGEX)) {
    return { kind: 'deepLink', text };
  }
  return { kind: 'text', text: place === 0 ? text : ` ${text}` };
};

/** A link gets no space in front. The one that is added before it makes up for that. */
export const splitLinks = (text: string) =>
  text.replace(URL_REGEX, ' $&').replace(DEEPLINK_REGEX, ' $&').split(' ').map(toPiece);

export const createLink = (text: string) => (text.startsWith('http') ? text : `https://${text}`);
