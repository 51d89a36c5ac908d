/*
 * Runs the browser's `download` against a faked `fetch` with a real stream as its body, so the
 * reading loop and its progress are tested without a network.
 */
import { ReadableStream } from 'node:stream/web';
import { download } from './index.web';

type Answer = { status?: number; length?: number };

/** Downloads eight bytes in two halves. */
const run = async ({ status = 200, length }: Answer) => {
  // With a length of 8, the first chunk gives 100 * 4 / 8 = 50 percent and the second 100.
  const body = new ReadableStream({
    start(stream) {
      stream.enqueue(new Uint8Array(4));
      stream.enqueue(new Uint8Array(4));
      stream.close();
    },
  });
  // A Map has the `get` that `download` calls. Without a length it returns undefined, which
  // becomes NaN, and `getPercent` then yields nothing to report.
  const headers = new Map([['Content-Length', length]]);
  const ok = status === 200;
  jest.mocked(fetch).mockResolvedValue({ ok, status, headers, body } as never);
  const progress: number[] = [];
  const onProgress = (percent: number) => progress.push(percent);
  const file = await download({ url: 'https://mivo.test/clip', name: 'clip.mp4', onProgress });
  return { file, progress };
};

const realFetch = global.fetch;
beforeAll(() => {
  global.fetch = jest.fn();
  Object.assign(URL, { createObjectURL: () => 'blob:clip' });
});
afterAll(() => {
  global.fetch = realFetch;
});

test('a download tells how far it is, if the server says how long the file is', async () => {
  expect(await run({ length: 8 })).toMatchObject({ progress: [50, 100] });
  expect(await run({})).toMatchObject({ progress: [], file: { name: 'clip.mp4' } });
});

test('an answer that is not the file is a failure', async () => {
  await expect(run({ status: 404 })).rejects.toThrow('404');
});
