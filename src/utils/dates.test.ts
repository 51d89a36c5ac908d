import { ACTIVITY_SECTION_TYPES } from './activitySections';
import { addDays, differenceInSeconds, isAfter, isPast, isToday, parseISO } from './dates';
import {
  distanceInWordsToNow,
  format,
  formatDistanceToNowStrict,
  formatElapsed,
  formatTs,
  formatTsToISO,
} from './dateTexts';

const thursday = new Date(2021, 2, 4, 17, 6, 7);

afterEach(() => jest.useRealTimers());

test.each([
  ['yyyy-LL-dd', '2021-03-04'],
  ['LLL d', 'Mar 4'],
  ['dd MMM yyyy', '04 Mar 2021'],
  ['L yy', '3 21'],
  ['hh:mm aaa', '05:06 pm'],
  ['iiii do LLLL yyyy', 'Thursday 4th March 2021'],
  ['MMMM do yyyy, h:mm a', 'March 4th 2021, 5:06 PM'],
  ['T', String(thursday.getTime())],
])('the pattern "%s" gives "%s" for a date, its timestamp and its ISO text', (pattern, text) => {
  expect(format(thursday, pattern)).toBe(text);
  expect(format(thursday.toISOString(), pattern)).toBe(text);
  expect(formatTs(thursday.getTime(), pattern)).toBe(text);
});

test('an unreadable date matches nothing and shows nothing', () => {
  for (const text of ['soon', '', 1614877567000 as unknown as string]) {
    expect([isToday(text), isPast(text), isAfter(text, '2021-03-04')]).toEqual([
      false,
      false,
      false,
    ]);
    expect([format(text, 'LLL d'), distanceInWordsToNow(text)]).toEqual(['', '']);
    expect(formatDistanceToNowStrict(parseISO(text))).toBe('');
  }
  expect(formatTsToISO(Number.NaN)).toBe('');
  expect(formatTsToISO(0)).toBe('1970-01-01T00:00:00.000Z');
});

test('seconds between two moments are cut, not rounded', () => {
  expect(differenceInSeconds(new Date(1900), new Date(0))).toBe(1);
});

test('elapsed time does not depend on the time zone', () => {
  expect([0, 59.9, 60, 754].map(formatElapsed)).toEqual(['00:00', '00:59', '01:00', '12:34']);
});

test('yesterday belongs to this week, except on a Sunday', () => {
  const sectionOfYesterday = (now: Date) => {
    jest.useFakeTimers({ now });
    const yesterday = addDays(now, -1).toISOString();
    const { TODAY, THIS_WEEK, EARLIER } = ACTIVITY_SECTION_TYPES;
    return ([TODAY, THIS_WEEK].find(({ match }) => match(yesterday)) ?? EARLIER).title;
  };
  expect(sectionOfYesterday(thursday)).toBe('This week');
  expect(sectionOfYesterday(new Date(2021, 2, 7, 0, 30))).toBe('Earlier');
});
