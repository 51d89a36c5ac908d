import type { Mask } from '@/utils/masks';
import type { Edit } from './readEdit';

type Place = { isSlot: boolean; character: string };

const readMask = (mask: Mask): readonly Place[] => {
  let isSlot = false;
  const places: Place[] = [];
  for (const character of mask) {
    if (character === '[' || character === ']') {
      isSlot = character === '[';
    } else {
      places.push({ isSlot, character });
    }
  }
  return places;
};

const getDigits = (text: string) => text.replace(/\D/g, '');

/** The digits that the mask has room for. */
export const extractFromMask = (mask: Mask, text: string) =>
  getDigits(text).slice(0, readMask(mask).filter(({ isSlot }) => isSlot).length);

/**
 * The digits with the mask's own characters between them. None of those follows the last digit, so
 * that deleting from the end always takes a digit away.
 */
export const formatWithMask = (mask: Mask, value: string) => {
  const digits = extractFromMask(mask, value);
  let used = 0;
  let text = '';
  for (const { isSlot, character } of readMask(mask)) {
    if (used === digits.length) {
      break;
    }
    text += isSlot ? digits[used++] : character;
  }
  return text;
};

type Change = Edit & { before: string; edited: string; cleaned: string; after: string };

/**
 * Where the cursor belongs after an edit in the middle of the text: behind the digits that stand before
 * it in the `edited` one. Nothing after an edit at the end, where a text field keeps it by itself.
 */
export const findCursor = ({ caret, isForward, before, edited, cleaned, after }: Change) => {
  const behind = getDigits(edited.slice(caret));
  // Android fills in a whole text with the cursor before it, and moves it to the end afterwards.
  if (caret >= edited.length || (caret === 0 && !getDigits(before).endsWith(behind))) {
    return undefined;
  }
  let ahead = getDigits(cleaned).length - behind.length;
  let cursor = 0;
  while (ahead > 0 && cursor < after.length) {
    if (/\d/.test(after.charAt(cursor))) {
      ahead--;
    }
    cursor++;
  }
  // The mask's own characters come back at once: the next deletion must reach a digit all the same.
  while (isForward && /\D/.test(after.charAt(cursor))) {
    cursor++;
  }
  return cursor;
};
