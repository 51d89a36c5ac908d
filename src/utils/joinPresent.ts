import { toText } from './fields';

/** An address may lack any of its parts. */
export const joinPresent = (parts: readonly unknown[], separator = ', ') =>
  parts.map(toText).filter(Boolean).join(separator);
