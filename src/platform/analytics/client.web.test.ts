const send = jest.fn();

function load() {
  Object.assign(globalThis, {
    fetch: send,
    document: { addEventListener: () => {}, visibilityState: 'visible' },
  });
  let loaded: unknown;
  jest.isolateModules(() => {
    loaded = require('./client.web').analyticsClient;
  });
  return loaded as typeof import('./client.web')['analyticsClient'];
}

const sent = () =>
  send.mock.calls.map(([, { body }]) =>
    JSON.parse(body).batch.map((message: { event: string }) => message.event),
  );

beforeEach(() => {
  jest.useFakeTimers();
  send.mockReset().mockResolvedValue({ status: 200 });
});
afterEach(() => jest.useRealTimers());

test('events leave in fives, or after ten seconds', async () => {
  const client = load();
  client.start('key');
  for (const event of ['1', '2', '3', '4', '5', '6']) {
    client.track(event);
  }
  expect(sent()).toEqual([['1', '2', '3', '4', '5']]);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sent()[1]).toEqual(['6']);
});

test('what the service did not take is sent again', async () => {
  const client = load();
  client.start('key');
  send.mockRejectedValueOnce(new Error('offline'));
  client.track('1');
  await client.flush();
  client.track('2');
  await client.flush();
  expect(sent()).toEqual([['1'], ['1', '2']]);
});

test('without a key it sends nothing and still answers', async () => {
  const client = load();
  await client.identify('a', {});
  await client.flush();
  await client.reset();
  expect(await client.getAnonymousId()).toBeUndefined();
  expect(send).not.toHaveBeenCalled();
});
