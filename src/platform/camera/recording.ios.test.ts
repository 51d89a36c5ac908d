import { recordOnFakeCamera } from '~/test/fakeCamera';
import { permissionService } from '../permissions';

/** Each file on the phone, and whether it has a sound track. */
const mockFiles = new Map<string, boolean>();

jest.mock('../permissions');
jest.mock('expo-file-system', () => ({
  File: class {
    uri: string;
    constructor(uri: string) {
      this.uri = uri;
    }
    writeSync = () => mockFiles.set(this.uri, true);
    delete = () => mockFiles.delete(this.uri);
    async move({ uri }: { uri: string }) {
      this.delete();
      this.uri = uri;
      this.writeSync();
    }
  },
}));
jest.mock('react-native-video-trim', () => ({
  isValidFile: async () => ({ fileType: 'video', duration: 1000 }),
  mixAudio: async () => ({ outputPath: 'file:///mixed.mp4' }),
  async merge(uris: string[]) {
    if (!uris.every(uri => mockFiles.get(uri))) {
      throw new Error('Stream specifier matches no streams');
    }
    return { outputPath: `file:///${new Set(uris).size} joined.mp4` };
  },
}));
jest.useFakeTimers();

test.each([
  ['a pause before iOS 18', false, 'granted'],
  ['the same with the microphone refused', false, 'blocked'],
  ['turning the camera in a pause', true, 'granted'],
] as const)('%s: the stretches are joined and deleted', async (_, canPause, microphone) => {
  jest.mocked(permissionService.check).mockResolvedValue(microphone);
  for (const uri of ['file:///1.mov', 'file:///2.mov']) {
    mockFiles.set(uri, microphone === 'granted');
  }
  const { recording, step, interrupt, onRecordingChange } = recordOnFakeCamera({ canPause });
  await step();
  await step(recording.pause);
  expect(onRecordingChange).toHaveBeenLastCalledWith(false);
  if (canPause) {
    await step(interrupt);
  }
  await step(recording.resume);
  recording.stop();

  expect(await recording.file).toEqual({ uri: 'file:///2 joined.mp4' });
  expect([...mockFiles.keys()]).toEqual([]);
});
