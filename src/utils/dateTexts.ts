// Apart from the other date helpers, since date-fns' `format` and its English locale weigh 20 kB.
import { format as formatDate } from 'date-fns/format';
import { formatDistanceToNow } from 'date-fns/formatDistanceToNow';
import { formatDistanceToNowStrict as formatStrictDistance } from 'date-fns/formatDistanceToNowStrict';
import { isValid } from 'date-fns/isValid';
import { parseISO } from './dates';

// An invalid date gives an empty text everywhere: date-fns would throw and take the screen down
// with it.

/** A date or a timestamp by a pattern of Unicode date fields ("LLL d"), in local time. */
export function formatTs(value: Date | number, pattern: string): string {
  return isValid(value) ? formatDate(value, pattern) : '';
}

/** An ISO text or a date by a pattern of Unicode date fields, in local time. */
export function format(value: string | Date, pattern: string): string {
  return formatTs(value instanceof Date ? value : parseISO(value), pattern);
}

export function formatTsToISO(value: Date | number): string {
  return isValid(value) ? new Date(value).toISOString() : '';
}

/** About how far a moment is from now ("about 2 hours"), without "ago" or "in". */
export function distanceInWordsToNow(text: string): string {
  const date = parseISO(text);
  return isValid(date) ? formatDistanceToNow(date) : '';
}

/** How far a moment is from now in whole units of one kind ("2 hours"), without "ago" or "in". */
export function formatDistanceToNowStrict(date: Date): string {
  return isValid(date) ? formatStrictDistance(date) : '';
}

/** Seconds as "mm:ss". A length of time has no time zone, so it never goes through a date. */
export function formatElapsed(seconds: number): string {
  const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');
  return `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;
}
