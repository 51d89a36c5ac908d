/*
 * Runs the logger against a log file held in memory, to see what reaches the shared file and how
 * its size is kept down. The `File` mock reads and writes `mockText`, which therefore serves as
 * the disk and as the thing to check.
 */
import { shareAsync } from 'expo-sharing';
import { logger } from '@/platform/logger';
import { startApp } from '~/test/startApp';
import { api } from './client';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables whose names
 * start with `mock`.
 */
let mockText = '';
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));
jest.mock('expo-file-system', () => ({
  Paths: {},
  File: class {
    uri = 'file:///cache/ostivan.log';
    exists = true;
    size = mockText.length;
    textSync = () => mockText;
    writeSync(text: string, { append = false } = {}) {
      mockText = (append ? mockText : '') + text;
    }
  },
}));

test('the shared log names failed requests, all while tracing, and holds no secret', async () => {
  await startApp();
  await api.get('/api/config/size-map');
  await api.post('/api/auth/token?who=ann', { grant_type: 'password', password: 'hunter2' });
  await api.post('/api/auth/reset/s3cret', { password: 'hunter2' });
  // Order matters: the size-map request succeeds before tracing starts, so it must be absent,
  // while the city request after it must appear.
  logger.setTraceEnabled(true);
  await api.get('/api/city/73301');
  await logger.share();

  expect(shareAsync).toHaveBeenCalledWith('file:///cache/ostivan.log', expect.anything());
  expect(mockText).toMatch(/POST \S+\/api\/auth\/token 4\d\d\n/);
  expect(mockText).toMatch('/api/city/[removed] 200');
  expect(mockText).not.toMatch(/size-map|hunter2|s3cret|ann|73301/);
});

test('a full log loses its older half', async () => {
  // That is 6 + 80,000 × 7 = 560,006 characters. The cut must fall between two lines, so the text
  // still starts with a whole 'a line'.
  mockText = `first\n${'a line\n'.repeat(80_000)}`;
  logger.log('last');
  expect((await logger.getLogFiles()).length).toBe(1);
  expect(mockText).toMatch(/^a line\n.* last\n$/s);
  expect((await logger.getLogStats()).bytes).toBeLessThan(260_000);
});
