import { screenWidth } from '@/config/screen';

export const TRIMMER_HEIGHT = 60;
export const TRIMMER_WIDTH = 0.85 * screenWidth;
export const MILLISECONDS_IN_SECOND = 1000;
const MINIMUM_CUT_DURATION_IN_MS = 5000;

export const HANDLE_WIDTH = 16;
export const LINE_WIDTH = 3;

/** How far each handle stands from its end of the frame: `left` from 0 up, `right` from 0 down. */
export type Offsets = { left: number; right: number };

/** Fractions of the clip. */
export type Selection = { start: number; end: number };

/** How far both handles together may come inwards. In a clip that is too short, not at all. */
export const getTravel = (videoLength: number) => {
  const minimumCut = (MINIMUM_CUT_DURATION_IN_MS / videoLength) * TRIMMER_WIDTH;
  return Math.max(0, TRIMMER_WIDTH - 2 * HANDLE_WIDTH - minimumCut);
};

export const moveHandle = (side: keyof Offsets, from: Offsets, dx: number, travel: number) => {
  'worklet';
  const { left, right } = from;
  return side === 'left'
    ? { left: Math.max(0, Math.min(travel + right, left + dx)), right }
    : { left, right: Math.min(0, Math.max(left - travel, right + dx)) };
};

/** The part to keep runs between the handles' outer edges: it is longer than the window shows. */
export const toSelection = ({ left, right }: Offsets): Selection => {
  'worklet';
  return { start: left / TRIMMER_WIDTH, end: (TRIMMER_WIDTH + right) / TRIMMER_WIDTH };
};

/** Where the scrubber's line stands at either end of the window. */
export const getLineRange = ({ left, right }: Offsets) => {
  'worklet';
  return { first: left + HANDLE_WIDTH, last: TRIMMER_WIDTH - HANDLE_WIDTH - LINE_WIDTH + right };
};
