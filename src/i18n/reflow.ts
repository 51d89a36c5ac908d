import { breakpoints } from '@/config/constants';

/** A text's own line breaks were set for a wider phone: on a small one they leave single words. */
export const reflow = (text: string) => (breakpoints.small ? text.replace(/ *\n */g, ' ') : text);
