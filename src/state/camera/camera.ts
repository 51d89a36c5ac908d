import { blocked, type PermissionStatus } from '@/platform/permissions/types';
import { createLocalSlice } from '../kit';

type Clip = { uri: string };

type State = {
  /** The torch is on. */
  flashMode: boolean;
  frontCamera: boolean;
  videoMode: boolean;
  /** The last answers of the system; none until it was asked. */
  cameraPermission: PermissionStatus | null;
  recordAudioPermission?: PermissionStatus;
  clips: readonly Clip[];
};

const initialState: State = {
  flashMode: false,
  frontCamera: false,
  videoMode: true,
  cameraPermission: null,
  clips: [],
};

/** Which camera and light are on, and whether the app may use camera and microphone. */
export const camera = createLocalSlice('camera', {
  initialState,
  actions: {
    mivoCamera: ({ frontCamera }) => ({ frontCamera: !frontCamera }),
    mivoFlashMode: ({ flashMode }) => ({ flashMode: !flashMode }),
    resetFlashMode: () => ({ flashMode: false }),
    setVideoMode: (_, videoMode: boolean) => ({ videoMode }),
    setCameraPermission: (_, cameraPermission: PermissionStatus) => ({ cameraPermission }),
    setRecordAudioPermission: (_, recordAudioPermission: PermissionStatus) => ({
      recordAudioPermission,
    }),
    addClip: ({ clips }, { data }: { data: Clip }) => ({ clips: [...clips, data] }),
    resetClips: () => ({ clips: initialState.clips }),
  },
  selectors: {
    selectIsFrontCamera: ({ frontCamera }) => frontCamera,
    selectIsFlashMode: ({ flashMode }) => flashMode,
    selectCameraPermission: ({ cameraPermission }) => cameraPermission,
    selectAudioRecordPermission: ({ recordAudioPermission }) => recordAudioPermission,
    selectAudioPermissionBlocked: ({ recordAudioPermission }) => recordAudioPermission === blocked,
    selectClips: ({ clips }) => clips,
  },
});
