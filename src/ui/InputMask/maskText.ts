import type { Mask } from '@/utils/masks';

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

/**
 * Where the cursor belongs after an edit in the middle of the text: before the digits that stood
 * behind it. Nothing when it stands at the end, where a text field puts it by itself.
 */
export const findCursor = (before: string, typed: string, after: string): number | undefined => {
  const limit = Math.min(before.length, typed.length);
  let kept = 0;
  while (kept < limit && before[kept] === typed[kept]) {
    kept++;
  }
  let shared = 0;
  while (shared < limit - kept && before.at(-1 - shared) === typed.at(-1 - shared)) {
    shared++;
  }
  let behind = getDigits(typed.slice(typed.length - shared)).length;
  if (behind === 0) {
    return undefined;
  }
  let cursor = after.length;
  while (cursor > 0 && behind > 0) {
    cursor--;
    if (/\d/.test(after.charAt(cursor))) {
      behind--;
    }
  }
  return cursor;
};
