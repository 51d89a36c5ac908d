import type { Presentation } from '@/state/shell/modal';

/** A small question in the middle of the screen, which only its buttons close. */
export const CONFIRM_CARD: Presentation = {
  showCloseButton: false,
  wrapperStyle: { width: 270, alignSelf: 'center' },
};
