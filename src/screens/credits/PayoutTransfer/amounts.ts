const PLAIN_NUMBER = /^(\d+\.?\d*|\.\d+)?$/;

/** Binary fractions leave some whole numbers a hair short. */
const TOLERANCE = 1e-6;

/** The dollars of a typed text, rounded to cents: 0 for no text, null for what cannot be paid out. */
export const readAmount = (text: string, balance: number) =>
  PLAIN_NUMBER.test(text) && Number(text) <= balance
    ? Math.round((Number(text) + Number.EPSILON) * 100) / 100
    : null;

/** Whole dollars along the slider, and the whole balance at its end. */
export const getAmountAt = (translateX: number, sliderRange: number, maxValue: number) => {
  'worklet';
  const oneStepValue = sliderRange / maxValue;
  return translateX >= sliderRange ? maxValue : Math.trunc(translateX / oneStepValue + TOLERANCE);
};

export const getPlaceOf = (amount: number, sliderRange: number, maxValue: number) =>
  maxValue > 0 ? Math.min(1, amount / maxValue) * sliderRange : 0;
