/*
 * Checks how what the server sends is fitted to the record shapes: first by calling the shapes
 * `post`, `page` and `shopSlider` directly, then through two endpoint calls against the app from
 * `startApp`. Misfits inside a record are cut out and the rest survives; a record that lacks a
 * needed field is lost, and at the top of an answer that turns the whole response into a failure.
 */
import { aCustomer } from '~/service/builders/aCustomer';
import { aPost } from '~/service/builders/aPost';
import { startApp } from '~/test/startApp';
import { fetchCurrentUser } from '../endpoints/account';
import { fetchPostById } from '../endpoints/posts';
import { page } from './common';
import { post } from './content';
import { shopSlider } from './discover';

// Each row holds what is sent beside `_id` and what should be left. '2026-13-45' looks like a date
// but names no thirteenth month, so it goes just as 'May 1' does.
test.each<[string, object, object]>([
  ['an unknown field stays', { later: [null] }, { later: [null] }],
  ['so does an unknown kind', { mediaType: 'gif' }, { mediaType: 'gif' }],
  ['a field of another type goes', { views: '7', title: {}, video: [], extended: 1 }, {}],
  ['a number passes for a text', { title: 7 }, { title: '7' }],
  ['an unreadable date goes', { createdAt: 'May 1', expiresAt: '2026-13-45' }, {}],
  ['a count has a limit', { review: { size: 1e21 } }, { review: { size: 1000 } }],
  ['null clears a field', { views: null, myVote: null }, { views: undefined, myVote: null }],
  ['a list loses its misfits', { products: [null, {}, { id: 'a' }] }, { products: [{ id: 'a' }] }],
  ['a record without an id goes', { user: { name: 'Ann' } }, {}],
  ['so does one without a needed field', { tag: { x: 1 } }, {}],
])('%s', (_rule, sent, expected) => {
  // The strict comparison tells a missing key from one set to undefined. That is the difference
  // between a dropped field and one that null has cleared, as `views` shows.
  expect(post({ _id: 'p', ...sent })).toStrictEqual({ _id: 'p', ...expected });
});

test('sound records stay as they are, and a page always has its list', () => {
  // The round trip through JSON removes keys that are undefined, as a real answer would; with them
  // the strict comparison could fail.
  const sound = JSON.parse(JSON.stringify({ data: [aPost()], isLast: true }));
  expect(page(post)(sound)).toStrictEqual(sound);
  expect(page(post)({ data: 'none' })).toStrictEqual({ data: [] });
});

test("a row of the shop gives its entries the shape of the row's type", () => {
  const data = [{ _id: 'a', price: 'free', followers: 'many' }];
  // `followers` must be a number for a user, so 'many' goes, while `price` means nothing to that
  // shape and stays. With the type 'recipe' the same entries come back untouched.
  expect(shopSlider({ type: 'user', data })?.data).toEqual([{ _id: 'a', price: 'free' }]);
  expect(shopSlider({ type: 'recipe', data })?.data).toEqual(data);
});

test('an answer is mended on its way in, and fails if it is beyond that', async () => {
  const { service } = await startApp();
  const residences = [null, { city: 'Austin' }];
  service.answer('GET /api/user/me/v2', { user: { ...aCustomer(), residences } });
  expect((await fetchCurrentUser()).data?.user.residences).toEqual([{ city: 'Austin' }]);

  service.answer('GET /api/user/me/v2', { user: { ...aCustomer(), email: null } });
  expect((await fetchCurrentUser()).ok).toBe(false);

  // This body has no id, so no post can be made of it, and the call fails although the server
  // answered.
  service.answer('GET /api/v2/post/:id', { views: 7 });
  expect(await fetchPostById('p')).toMatchObject({ ok: false, problem: 'UNKNOWN_ERROR' });
});
