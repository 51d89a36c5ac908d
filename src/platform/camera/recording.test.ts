import { recordOnFakeCamera } from '~/test/fakeCamera';

jest.useFakeTimers();

test('a pause and a stop that come while the camera starts are not lost', async () => {
  const paused = recordOnFakeCamera({ canPause: true });
  await paused.step(paused.recording.pause);
  expect(paused.getState()).toBe('paused');
  await paused.step(paused.recording.resume);
  expect(paused.getState()).toBe('running');

  const stopped = recordOnFakeCamera({ canPause: true });
  await stopped.step(stopped.recording.stop);
  expect(stopped.getState()).toBe('idle');
});

test('Android keeps to one file: it records through a pause, and ends when interrupted', async () => {
  const { recording, step, interrupt, onRecordingChange } = recordOnFakeCamera({ canPause: true });
  await step();
  await step(recording.pause);
  expect(onRecordingChange.mock.calls).toEqual([[true]]);

  const onFile = jest.fn();
  void recording.file.then(onFile);
  await step(interrupt);
  expect(onFile).toHaveBeenCalledWith({ uri: 'file:///1.mov' });
});
