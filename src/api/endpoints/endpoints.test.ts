/*
 * Checks what the endpoint functions really send, by pointing the shared client at a small local
 * HTTP server. Each case pairs the expected request, written as one line of method, URL and body,
 * with a call that should produce it. The server writes down the request before it answers, so
 * once the call has resolved, `received` holds that call's text. The cases share this variable and
 * the client's base URL, so they must run one after another.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { api } from '../client';
import { login, updateUser } from './account';
import { fetchWish, updateProduct } from './closet';
import { commentLike, commentUnlike, createPostComment } from './comments';
import { fetchEarningsPosts } from './credits';
import { fetchSearchFilters } from './discover';
import { markNotificationAsReadByHash } from './messages';
import { requestOrder, requestPickUp } from './orders';
import { editUserCard } from './payments';
import { deleteAdvicePost, getFeed } from './posts';
import { fetchSearchBoxUsers } from './search';

/**
 * Holds the latest request alone; two calls in flight at once would overwrite each other.
 */
let received = '';
const server = createServer(async (request, response) => {
  let body = '';
  // A body can arrive in several chunks, so it is read to the end before the line is put together.
  for await (const chunk of request) {
    body += chunk;
  }
  // `filter(Boolean)` drops an empty body, so a GET ends after its URL with no trailing space.
  received = [request.method, request.url, body].filter(Boolean).join(' ');
  // The calls have to resolve with this empty object, whatever shape they expect, since a
  // rejection would fail the case.
  response.end('{}');
});

beforeAll(async () => {
  // Port 0 lets the system pick a free port. It is known once the server listens, so the base URL
  // has to be set after this wait.
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  api.setBaseURL(`http://127.0.0.1:${(server.address() as AddressInfo).port}/`);
});

afterAll(() => {
  // Connections that the client keeps alive could otherwise hold the server open after the tests.
  server.closeAllConnections();
  server.close();
});

/**
 * The feed cases add `nextPageParams` to this, and expect it to be missing from the body. With a
 * `templateHash` it becomes the URL's query, as in `?page=1&n=5`.
 */
const feed = { access: 'public', excludeIds: ['p1'] };
/**
 * The nulls are expected in the body as they are, unlike the hashes in `login`.
 */
const pickup = { pickupAddress: null, pickupDate: null, pickupTime: '9to6' } as const;

// The keys are compared as text, so the order of JSON properties counts. The values are functions
// because the table is built before `beforeAll` has set the base URL.
test.each(
  Object.entries<() => Promise<unknown>>({
    'POST /api/v5/feed {"access":"public","excludeIds":["p1"]}': () =>
      getFeed({ ...feed, nextPageParams: 'page=2' }),
    'POST /api/v5/feed/curated/intro?page=1&n=5 {"access":"public","excludeIds":["p1"]}': () =>
      getFeed({ ...feed, templateHash: 'intro', nextPageParams: 'page=1&n=5' }),
    'POST /api/auth/token {"client_id":"a@b.com","client_secret":"s","grant_type":"client_credentials"}':
      () => login({ client_id: 'a@b.com', client_secret: 's', userFollowHash: null }),
    'PUT /api/user/me/v2 {"name":"Ann"}': () =>
      updateUser({ name: 'Ann', _prevResidencies: [], _prevDefaultPaymentMethodCode: 'cc' }),
    'POST /api/advice/comments/v1 {"postId":"p1","commentBody":"Nice"}': () =>
      createPostComment({ postId: 'p1', commentBody: 'Nice', replyTo: null }),
    'POST /api/advice/comments/c1/react/v1 {"reaction":"like"}': () =>
      commentLike({ commentId: 'c1' }),
    'DELETE /api/advice/comments/c1/react/v1?reaction=like': () =>
      commentUnlike({ commentId: 'c1' }),
    'DELETE /api/advice/posts/v1 {"ids":["p1","p2"]}': () => deleteAdvicePost(['p1', 'p2']),
    'PUT /api/shop/cart/item/v1 {"quantity":2,"productItemId":"s1"}': () =>
      updateProduct({ productId: 's1', quantity: 2 }),
    'PUT /api/shop/cart/item/v1 {"productItemId":"s1","newProductItemId":"s2"}': () =>
      updateProduct({ productId: 's1', newProductId: 's2', quantity: 2 }),
    'GET /api/shop/wishlist/v1': () => fetchWish(),
    'GET /analytics/creator/earnings/posts/v1?sort=views': () =>
      fetchEarningsPosts({ sort: 'views' }),
    'GET /analytics/creator/earnings/posts/v1?sort=views&after=9': () =>
      fetchEarningsPosts({ sort: 'views', url: 'sort=views&after=9' }),
    'POST /shop/discover/users/search/v1?page=2&limit=20 {"query":"ann"}': () =>
      fetchSearchBoxUsers({ page: 2, limit: 20, query: 'ann' }),
    'POST /api/discover/products/get-filters/v5 {"brand":["X"]}': () =>
      fetchSearchFilters({ type: 'products', groupKey: 'all', brand: ['X'] }),
    'POST /api/shop/order/v2 {"paymentMethodCode":"cc"}': () =>
      requestOrder({ paymentMethodCode: 'cc' }),
    'POST /shop/sales/orders/v1 {"paymentMethodCode":"cc-instant"}': () =>
      requestOrder({ paymentMethodCode: 'cc-instant' }),
    'PUT /api/order/o1/pickup-auto {"mobile":false,"pickupAddress":null,"pickupDate":null,"pickupTime":"9to6"}':
      () => requestPickUp({ orderId: 'o1', payload: { ...pickup, mobile: false } }),
    'PUT /api/v2/payment-source/card1 {"postalCode":"10001"}': () =>
      editUserCard({ postalCode: '10001' }, 'card1'),
    'PATCH /social/notifications/v1?shareHash=a%26b {"isRead":true}': () =>
      markNotificationAsReadByHash({ shareHash: 'a&b' }),
  }),
)('the server gets %s', async (expected, request) => {
  await request();
  expect(received).toBe(expected);
});
