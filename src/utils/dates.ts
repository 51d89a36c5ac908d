import { isAfter as isDateAfter } from 'date-fns/isAfter';
import { isPast as isDatePast } from 'date-fns/isPast';
import { isThisWeek as isDateThisWeek } from 'date-fns/isThisWeek';
import { isToday as isDateToday } from 'date-fns/isToday';
import { isTomorrow as isDateTomorrow } from 'date-fns/isTomorrow';
import { isYesterday as isDateYesterday } from 'date-fns/isYesterday';
import { parseISO as parseText } from 'date-fns/parseISO';

export { addDays } from 'date-fns/addDays';
/** @public */
export { addHours } from 'date-fns/addHours';
export { differenceInSeconds } from 'date-fns/differenceInSeconds';
export { endOfToday } from 'date-fns/endOfToday';
export { endOfTomorrow } from 'date-fns/endOfTomorrow';
/** @public */
export { getDate } from 'date-fns/getDate';
/** @public */
export { getMonth } from 'date-fns/getMonth';
/** @public */
export { getYear } from 'date-fns/getYear';
export { isFuture } from 'date-fns/isFuture';
/** @public */
export { setMilliseconds as setMiliseconds } from 'date-fns/setMilliseconds';
export { subYears } from 'date-fns/subYears';

/**
 * The moment that an ISO text from the server names. Anything unreadable gives an invalid date,
 * for which every calendar test here is false.
 */
export function parseISO(text: string): Date {
  return typeof text === 'string' ? parseText(text) : new Date(Number.NaN);
}
/** @public */
export { parseISO as parse };

export const isToday = (text: string) => isDateToday(parseISO(text));
export const isTomorrow = (text: string) => isDateTomorrow(parseISO(text));
export const isYesterday = (text: string) => isDateYesterday(parseISO(text));
/** Weeks start on Sunday. */
export const isThisWeek = (text: string) => isDateThisWeek(parseISO(text));
export const isPast = (text: string) => isDatePast(parseISO(text));
export const isAfter = (text: string, other: string) =>
  isDateAfter(parseISO(text), parseISO(other));
