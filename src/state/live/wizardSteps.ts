export const STEPS = {
  TYPE: 'TYPE',
  NAME: 'NAME',
  THUMBNAIL: 'THUMBNAIL',
  SUMMARY: 'SUMMARY',
} as const;

/** The steps of a show that goes live now. */
export const WIZARD_STEPS = [STEPS.TYPE, STEPS.NAME, STEPS.THUMBNAIL, STEPS.SUMMARY] as const;
