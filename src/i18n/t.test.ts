/*
 * Checks how `t` and `tFromData` turn keys and values into the English texts. The cases go from
 * filled placeholders and plural forms to keys that come from data, and end with calls that the
 * types forbid but that must still give presentable text. The expected strings are those of the
 * real text tables, so rewording a text used here breaks its case.
 */
import type { PlainTextKey } from './keys';
import { t, tFromData } from './t';

// The calls in the table run while the tests are being registered, before any test body. The value
// '{{field}} $&' must come out unchanged: it is neither filled a second time nor read as a
// replacement pattern.
test.each([
  [t('virtualCloset.listHeaderInfo.1'), 'Next day shipping'],
  [t('login.and'), ' and '],
  [t('payout.balance', { amount: '$12.50' }), 'Balance: $12.50'],
  [t('form.fieldRequired', { field: '{{field}} $&' }), '{{field}} $& is required'],
  [t('invite.inviteToMivo2', { credits: 10 }), 'Give $10, Get $10.'],
  [t('orders.taxes', { percentage: '8.5%' }), 'Taxes (8.5%)'],
  [t('votes.userAndOthersVoted', { name: 'Ann', voted: 2 }), 'Ann and 2 others voted'],
  [t('post.addedDate', { date: t('date.today') }), 'added Today'],
  [
    t('notificationCenter.descriptions.invitedToFittingRoom', {
      streamName: 'Fall',
      streamerName: 'Ann',
    }),
    'has invited you to watch Fall LIVE hosted by Ann',
  ],
])('a text is filled with its values: %s', (text, expected) => {
  expect(text).toBe(expected);
});

test('a record can be handed over whole', () => {
  // `distance` is an object and no valid value, yet the record is accepted because the text
  // doesn't name that field.
  const location = { city: 'Reno', phoneNumber: '555 0100', distance: { value: 2 } };
  expect(t('dropOff.phone', location)).toBe('Tel: 555 0100');
});

// Only the number 1 picks `one`; the string '1' gives '1 votes'. Zero uses the `zero` form where
// there is one and otherwise `other`. With 1500 and '1.5k', `count` picks the form and `n` is what
// shows.
test.each([
  [t('notificationCenter.more.gaveVote', { count: 0 }), ''],
  [t('notificationCenter.more.gaveVote', { count: 1 }), ' and 1 user'],
  [t('notificationCenter.more.gaveVote', { count: 12 }), ' and 12 users'],
  [t('postVotesCount', { count: 0 }), '0 votes'],
  [t('discover.votesCount', { count: 1 }), '1 vote'],
  [t('discover.votesCount', { count: '1' }), '1 votes'],
  [t('discover.votesCount', { count: '1.2k' }), '1.2k votes'],
  [t('brands.numberOfFollowers', { count: 1500, n: '1.5k' }), '1.5k followers'],
])('a number chooses the plural form: "%s"', (text, expected) => {
  expect(text).toBe(expected);
});

test('a value from outside finds its text or the default', () => {
  const state = (status: string) => tFromData('orders.state', status, { defaultValue: status });
  expect(state('withCustomer')).toBe('Received by Customer');
  // 'constructor' is a name that plain objects inherit, and 'new.length' is a dotted path; neither
  // may be taken for a text, so each returns its default.
  expect(['OPS', 'constructor', '', 'new.length'].map(state)).toEqual([
    'OPS',
    'constructor',
    '',
    'new.length',
  ]);

  const more = (kind: string) =>
    tFromData('notificationCenter.more', kind, { defaultValue: '', count: 3 });
  expect(['gaveVote', 'follow'].map(more)).toEqual([' and 3 users', '']);
});

test('what the compiler refuses still shows no raw key or placeholder', () => {
  const listTypes = ['followers', 'following'] as const;
  // `as const` keeps the exact keys, such as 'friends.emptyfollowers'; as a plain string they
  // wouldn't fit `PlainTextKey`.
  const plain: PlainTextKey[] = ['save', ...listTypes.map(type => `friends.empty${type}` as const)];
  // @ts-expect-error this text needs a value
  plain.push('payout.balance');
  expect(plain.map(key => t(key))).toEqual([
    'Save',
    'No followers',
    'You’re not following anyone',
    'Balance: ',
  ]);

  // @ts-expect-error no such text
  expect(t('friends.title')).toBe('');
  // @ts-expect-error an area is no text
  expect(t('friends')).toBe('');
  // @ts-expect-error the value is missing
  expect(t('payout.balance')).toBe('Balance: ');
  // @ts-expect-error the text has no such placeholder
  expect(t('payout.balance', { amount: '$1.00', currency: '$' })).toBe('Balance: $1.00');
  // @ts-expect-error the text takes no values
  expect(t('login.or', { count: 1 })).toBe('or');
  // @ts-expect-error a plural needs its count
  expect(t('brands.numberOfFollowers', { n: '1.5k' })).toBe('1.5k followers');
});
