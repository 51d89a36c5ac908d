/** A frame's width in its height. */
const FRAME_RATIO = 0.7;

/** The second in the middle of each frame's stretch of the strip. */
export const getFrameTimes = (duration: number, width: number, height: number) => {
  const count = Math.max(1, Math.round(width / (height * FRAME_RATIO)));
  return Array.from({ length: count }, (_, index) => ((index + 0.5) / count) * duration);
};
