export const STEPS = {
  TYPE: 'TYPE',
  NAME: 'NAME',
  DATE: 'DATE',
  THUMBNAIL: 'THUMBNAIL',
  SUMMARY: 'SUMMARY',
  SCHEDULESUMMARY: 'SCHEDULESUMMARY',
} as const;

export type Step = keyof typeof STEPS;

/** The steps of a show that goes live now. */
export const WIZARD_STEPS = [STEPS.TYPE, STEPS.NAME, STEPS.THUMBNAIL, STEPS.SUMMARY] as const;

const WIZARD_SCHEDULE_STEPS = [
  STEPS.TYPE,
  STEPS.NAME,
  STEPS.DATE,
  STEPS.THUMBNAIL,
  STEPS.SCHEDULESUMMARY,
] as const;

/** The name step has the same index in both lists. */
export const NAME_STEP_INDEX = WIZARD_STEPS.indexOf(STEPS.NAME);

export const getSteps = (scheduled: boolean): readonly Step[] =>
  scheduled ? WIZARD_SCHEDULE_STEPS : WIZARD_STEPS;
