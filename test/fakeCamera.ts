import { type NativeCamera, startRecording } from '@/platform/camera/recording';

/** Milliseconds for which the camera is deaf after it was told to record. */
const DEAF_TIME = 200;

/** Starts a recording on a camera that behaves like expo-camera's. Needs fake timers. */
export const recordOnFakeCamera = ({ canPause }: { canPause: boolean }) => {
  let state: 'idle' | 'starting' | 'running' | 'paused' = 'idle';
  let files = 0;
  let endFile = () => {};
  const camera: NativeCamera = {
    recordAsync: () =>
      new Promise(end => {
        state = 'starting';
        setTimeout(() => {
          state = 'running';
        }, DEAF_TIME);
        endFile = () => {
          state = 'idle';
          end({ uri: `file:///${++files}.mov` });
        };
      }),
    stopRecording: () => state !== 'starting' && endFile(),
    async toggleRecordingAsync() {
      if (state !== 'starting') {
        state = state === 'running' ? 'paused' : 'running';
      }
    },
    getSupportedFeatures: () => ({
      isModernBarcodeScannerAvailable: false,
      toggleRecordingAsyncAvailable: canPause,
    }),
  };
  const onRecordingChange = jest.fn();
  const recording = startRecording({ getCamera: () => camera, maxDuration: 60, onRecordingChange });
  return {
    recording,
    onRecordingChange,
    getState: () => state,
    /** As when the app goes to the background, or the camera is turned round. */
    interrupt: () => endFile(),
    /** Does something, and lets a second pass. */
    async step(act = () => {}) {
      act();
      await jest.advanceTimersByTimeAsync(1000);
    },
  };
};
