/** Milliseconds in which a tab that lost the focus still renders: its videos pause, its effects end. */
export const FREEZE_DELAY = 500;
