import type { CommentTag, MentionSuggestion } from '@/api/records/comments';
import { IS_ANDROID } from '@/config/build';

/** Counted on the text as it is sent, with ids in place of names. */
export const MAX_COMMENT_TEXT_LENGTH = 500;

type Range = { start: number; end: number };

export type PickedMention = MentionSuggestion & { dataType: CommentTag['type'] };

/** `start` is the index of its "@", `end` that of its last character. */
type ComposerMention = PickedMention & Range & { type: 'tag'; value: string };

/** The "@" word that is being typed. On Android its `end` is one past the word. */
type ActiveMention = Range & { type: 'active'; value: string };

export type InputNode =
  { type: 'text'; value: string } | (Range & { type: 'tag'; value: string; id?: string });

export type CommentInputState = {
  /** As shown: a mention is "@" and the name. */
  text: string;
  textInputNodes: readonly InputNode[];
  /** After an edit, the range of the previous text that it replaced. */
  textSelection: Range;
  /** Where the latest change left the caret. */
  caret: number;
  activeMention: ActiveMention | null;
  /** In the order of the text. */
  mentions: readonly ComposerMention[];
};

const INITIAL_SELECTION: Range = { start: 0, end: 0 };

export const INITIAL_INPUT_STATE: CommentInputState = {
  text: '',
  textInputNodes: [],
  textSelection: INITIAL_SELECTION,
  caret: 0,
  activeMention: null,
  mentions: [],
};

const MENTION_WORD = /\B@[a-z0-9_-]*/gi;

/** The text's last "@" word, if the selection stands in it. */
const getCurrentMention = (text: string, selection: Range): ActiveMention | null => {
  const match = [...text.matchAll(MENTION_WORD)].at(-1);
  if (!match) {
    return null;
  }
  const { 0: value, index: start } = match;
  const end = start + value.length - (IS_ANDROID ? 0 : 1);
  const reach = !IS_ANDROID && selection.end - selection.start === 1 ? end + 1 : end;
  return start <= selection.start && selection.start <= reach
    ? { type: 'active', value, start, end }
    : null;
};

type Span = { value: string; start: number; id?: string };

const byStart = (a: Span, b: Span) => a.start - b.start;
const getAfter = ({ start, value }: Span) => start + value.length;

const createNodes = (text: string, mentions: readonly Span[]): InputNode[] => {
  const ordered = [...mentions].sort(byStart);
  return [
    { type: 'text', value: text.slice(0, ordered[0]?.start) },
    ...ordered.flatMap((mention, index): InputNode[] => {
      const { value, id, start } = mention;
      return [
        { type: 'tag', value, id, start, end: getAfter(mention) - 1 },
        { type: 'text', value: text.slice(getAfter(mention), ordered[index + 1]?.start) },
      ];
    }),
  ];
};

export const convertNodesToText = (nodes: readonly InputNode[]) =>
  nodes.map(node => (node.type === 'tag' && node.id ? `@${node.id}` : node.value)).join('');

const areNodesWithinLimit = (nodes: readonly InputNode[]) =>
  convertNodesToText(nodes).length <= MAX_COMMENT_TEXT_LENGTH;

/** Gives the previous state back when the comment would be too long. */
const newStateFromTextAndSelection = (
  change: Pick<CommentInputState, 'text' | 'textSelection' | 'caret' | 'mentions'>,
  previous: CommentInputState,
): CommentInputState => {
  const { text, textSelection, mentions } = change;
  const word = getCurrentMention(text, textSelection);
  const isPlaced = mentions.some(
    ({ start, end }) => word && start <= word.start && word.start <= end,
  );
  const activeMention = isPlaced ? null : word;
  const textInputNodes = createNodes(text, activeMention ? [...mentions, activeMention] : mentions);
  return areNodesWithinLimit(textInputNodes)
    ? { ...change, textInputNodes, activeMention }
    : previous;
};

/** Moves the mentions that stand at `from` or behind it. */
const shift = (mentions: readonly ComposerMention[], from: number, by: number) =>
  mentions.map(mention =>
    mention.start >= from
      ? { ...mention, start: mention.start + by, end: mention.end + by }
      : mention,
  );

type Edit = { newText: string; range: Range };

/** A text field reports only its whole text. This finds the smallest edit that explains it. */
export const findEdit = (before: string, after: string): Edit => {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) {
    start += 1;
  }
  let kept = 0;
  while (kept < shorter - start && before.at(-1 - kept) === after.at(-1 - kept)) {
    kept += 1;
  }
  return {
    newText: after.slice(start, after.length - kept),
    range: { start, end: before.length - kept },
  };
};

/** The state after an edit. A mention that the edit touches turns back into plain text. */
export const concatText = ({ newText, range }: Edit, state: CommentInputState) => {
  const untouched = state.mentions.filter(
    ({ start, end }) => start > range.end || end < range.start - 1,
  );
  return newStateFromTextAndSelection(
    {
      text: state.text.slice(0, range.start) + newText + state.text.slice(range.end),
      textSelection: range,
      caret: range.start + newText.length,
      mentions: shift(untouched, range.end, newText.length - (range.end - range.start)),
    },
    state,
  );
};

/** The state after the "@" button. */
export const appendMentionSign = (state: CommentInputState) => {
  if (state.activeMention) {
    return state;
  }
  const sign = /\S$/.test(state.text) ? ' @' : '@';
  const text = state.text + sign;
  const position = state.textSelection.end + sign.length;
  return newStateFromTextAndSelection(
    {
      text,
      textSelection: { start: position, end: position },
      caret: text.length,
      mentions: state.mentions,
    },
    state,
  );
};

const getLabel = ({ name, username }: MentionSuggestion) => name || username || '';

/**
 * Puts a mention in the place of the "@" word, or else at the caret. Null when the comment would be
 * too long. Somebody without any name can't be mentioned.
 */
export const insertMention = (
  picked: PickedMention,
  state: CommentInputState,
): CommentInputState | null => {
  const label = getLabel(picked).trimEnd();
  if (!label) {
    return state;
  }
  const value = `@${label}`;
  const replaced = state.activeMention ?? { start: state.caret, value: '' };
  const { start } = replaced;
  const rest = state.text.slice(getAfter(replaced));
  const text = `${state.text.slice(0, start)}${value}${rest} `;
  const after = start + value.length;
  const mentions = [
    ...shift(state.mentions, start, value.length - replaced.value.length),
    { ...picked, type: 'tag', value, start, end: after - 1 } as const,
  ].sort(byStart);
  const textInputNodes = createNodes(text, mentions);
  return areNodesWithinLimit(textInputNodes)
    ? {
        text,
        textInputNodes,
        textSelection: { start: after, end: after },
        caret: rest ? after : text.length,
        activeMention: null,
        mentions,
      }
    : null;
};

export const mapMentionsToPayload = (mentions: readonly PickedMention[]) =>
  mentions.map(
    (mention): CommentTag => ({ text: getLabel(mention), id: mention.id, type: mention.dataType }),
  );
