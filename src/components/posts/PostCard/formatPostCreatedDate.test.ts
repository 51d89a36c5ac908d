import { formatPostCreatedDate } from './formatPostCreatedDate';

const DAY = 86_400_000;
const daysAgo = (days: number) => new Date(Date.now() - days * DAY).toISOString();

test.each([
  [daysAgo(0), 'added Today'],
  [daysAgo(1), 'added Yesterday'],
  [new Date(2023, 2, 5, 12).toISOString(), 'added March 05, 2023'],
  [undefined, ''],
  ['soon', ''],
])('%s reads "%s"', (createdAt, text) => {
  expect(formatPostCreatedDate(createdAt)).toBe(text);
});
