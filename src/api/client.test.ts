/*
 * Tests the API client against a real HTTP server on this machine, so that headers, broken
 * connections and encoded paths are those of actual requests. Each test puts its own handler into
 * the shared variable answer and then sends a request. Because of that shared variable, the tests
 * must run one after another. Where the request matters more than the response, receive records
 * what arrived.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { api, convertToFormData, path, postForm } from './client';
import { createHttpClient } from './http';
import { getApiError, getApiErrorCode, getIsNetworkError, getIsResponseOk } from './responses';
import { anything } from './shape';

// The made-up bytes contain the file's uri, by which the form test below recognises the photo in
// the request body.
jest.mock('expo-file-system', () => ({
  File: jest.fn((uri: string) => ({ bytes: async () => Buffer.from(`bytes of ${uri}`) })),
}));

type Handler = (request: IncomingMessage, response: ServerResponse) => void;

let baseURL = '';
let answer: Handler = (_request, response) => response.end('{}');
/**
 * Looks up answer at each request. Passing answer itself would tie the server to the first handler
 * for good.
 */
const server = createServer((request, response) => answer(request, response));

beforeAll(async () => {
  // Port 0 lets the system pick a free one, which can be read only once the server listens.
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  baseURL = `http://127.0.0.1:${port}/base/`;
  api.setBaseURL(baseURL);
});

afterAll(() => {
  // close alone waits for open connections, and the timeout test leaves a response that never
  // ends.
  server.closeAllConnections();
  server.close();
});

const NO_CONNECTION = { title: 'No internet connection', body: 'Try reconnecting' };

const send =
  (status: number, body = ''): Handler =>
  (_request, response) => {
    // The length is stated because transformResponse measures by this header and takes a missing
    // one as 0, which would let the oversized body through.
    response.writeHead(status, { 'Content-Length': Buffer.byteLength(body) }).end(body);
  };

/**
 * The quotes that JSON adds count too: a length of 5 gives three x between two quotes.
 */
const textOfLength = (length: number) => JSON.stringify('x'.repeat(length - 2));

// The brackets add two characters, so the second body has exactly 1,000,000, which still passes,
// and the third has one more and is replaced by an empty record.
test.each<[string, Handler, unknown]>([
  ['a record', send(200, '{"a":1}'), { a: 1 }],
  ['the largest record that is read', send(200, `[${textOfLength(999_998)}]`), expect.any(Array)],
  ['a larger one, which counts as empty', send(200, `[${textOfLength(999_999)}]`), {}],
])('a success with %s is one', async (_name, handler, data) => {
  answer = handler;
  const response = await api.get('/x');
  expect(getIsResponseOk(response)).toBe(true);
  expect(response.data).toEqual(data);
});

// Rows without a code also assert that there is none, and rows without isNetworkError that it is
// false. A missing notice is not checked at all.
test.each<[string, Handler, { notice?: object; code?: string; isNetworkError?: boolean }]>([
  ['a success without a body', send(200), {}],
  ['a success with no content', send(204), {}],
  ['a page in place of a record', send(200, '<html></html>'), {}],
  [
    'a refusal',
    send(400, '{"code":"CRT003","message":"Sold out"}'),
    {
      notice: { title: 'Sold out' },
      code: 'CRT003',
    },
  ],
  [
    'a refusal without a reason',
    send(404),
    {
      notice: { title: 'Something went wrong. Please try again.' },
    },
  ],
  ['a server in trouble', send(503), { notice: NO_CONNECTION, isNetworkError: true }],
  [
    'a connection that closes',
    request => request.socket.destroy(),
    {
      notice: NO_CONNECTION,
      isNetworkError: true,
    },
  ],
  [
    'an answer that breaks off',
    (request, response) => {
      response.writeHead(200, { 'Content-Length': 100 });
      // Five of the promised 100 bytes go out. The socket is destroyed in the callback, once they
      // are written, so the client sees an answer that has begun.
      response.write('{"a":', () => request.socket.destroy());
    },
    { notice: NO_CONNECTION, isNetworkError: true },
  ],
])('%s is a failure', async (_name, handler, { notice, code, isNetworkError = false }) => {
  answer = handler;
  const response = await api.get('/x');
  expect(getIsResponseOk(response)).toBe(false);
  expect(getIsNetworkError(response)).toBe(isNetworkError);
  expect(getApiErrorCode(response)).toBe(code);
  if (notice) {
    expect(getApiError(response)).toEqual(notice);
  }
});

test('an answer that does not end in time is given up', async () => {
  answer = (_request, response) => response.write('{"a":');
  // A client of its own, since api would wait 65 seconds.
  const client = createHttpClient({
    baseURL,
    headers: {},
    timeout: 50,
    transformResponse: body => body,
  });
  expect(await client.get('/x')).toMatchObject({ ok: false, problem: 'TIMEOUT_ERROR' });
});

/** What the server gets when the app sends a request. */
const receive = async (request: () => Promise<unknown>) => {
  let received = { method: '', url: '', type: '', body: '' };
  answer = async (incoming, response) => {
    const chunks: Buffer[] = [];
    for await (const chunk of incoming) {
      chunks.push(chunk);
    }
    const { method = '', url = '', headers } = incoming;
    const type = headers['content-type'] ?? '';
    // Stored before the response ends, so it is filled in by the time the awaited request returns.
    received = { method, url, type, body: Buffer.concat(chunks).toString() };
    response.end('{}');
  };
  await request();
  return received;
};

// An empty value keeps its place and gives /base/brand//follow. Half of a surrogate pair becomes
// the replacement character, whose three UTF-8 bytes are the %EF%BF%BD.
test.each([
  ['abc123', 'abc123'],
  ['a b/c?d#e', 'a%20b%2Fc%3Fd%23e'],
  ['', ''],
  ['..', '%252E%252E'],
  ['.', '%252E'],
  ['half \uD83D', 'half%20%EF%BF%BD'],
])('the path value %j fills one segment', async (value, segment) => {
  const { url } = await receive(() => api.get(path`/brand/${value}/follow`));
  expect(url).toBe(`/base/brand/${segment}/follow`);
});

test('a path with or without a leading "/" starts right after the base', async () => {
  expect((await receive(() => api.get('/social/quiz'))).url).toBe('/base/social/quiz');
  expect((await receive(() => api.get('social/quiz'))).url).toBe('/base/social/quiz');
});

test('a response tells what was sent', async () => {
  answer = send(400, '{}');
  const { config } = await api.put('/x', { a: 1 });
  expect(config).toMatchObject({ method: 'PUT', url: `${baseURL}x`, data: '{"a":1}' });
});

// Zero and an empty text count as values; only undefined and null are left out, inside a nested
// object too. What the path already has after its "?" is kept.
test('a query holds only what has a value', async () => {
  const { url } = await receive(() =>
    api.get('/x?after=what?', {
      a: undefined,
      b: null,
      c: 0,
      d: '',
      e: ['1', '2'],
      f: { last: 'x', first: null },
    }),
  );
  // The server sees a path without a host, so a dummy base is needed to parse it. Reading the
  // decoded pairs leaves open how the brackets were escaped.
  expect([...new URL(url, 'http://x').searchParams]).toEqual([
    ['after', 'what?'],
    ['c', '0'],
    ['d', ''],
    ['e[]', '1'],
    ['e[]', '2'],
    ['f[last]', 'x'],
  ]);
});

test('a form travels in parts: lists as JSON, files as they are, nothing for no value', async () => {
  const photo = { uri: 'file:///photos/1.jpg', name: 'look.jpg', type: 'image/jpeg' };
  const form = convertToFormData({
    photo,
    title: 'Hello',
    tags: ['a', 'b'],
    scheduledOn: undefined,
    hint: null,
  });
  const { type, body } = await receive(() => postForm(anything, '/x', form));
  const boundary = /^multipart\/form-data; boundary=(.+)$/.exec(type)?.[1];
  // Cuts off what stands before the first boundary and the closing dashes after the last. Three of
  // the five fields remain, as undefined and null have no part.
  const parts = body.split(`--${boundary}`).slice(1, -1);
  expect(parts).toHaveLength(3);
  // The s flag lets the dots run across the line breaks between a part's headers and its content.
  expect(parts[0]).toMatch(/name="photo"; filename="look.jpg".*image\/jpeg\s+bytes of .*1.jpg/s);
  expect(parts[1]).toMatch(/name="title"\s+Hello/);
  expect(parts[2]).toMatch(/name="tags"\s+\["a","b"\]/);
});
