import { type Recording, recordingCancelled } from './types';

/** The first that the browser has. Each of them pauses and resumes into one file. */
const FORMATS = ['video/mp4;codecs=avc1,opus', 'video/mp4', 'video/webm'];

type Options = {
  /** Comes when the camera has started. */
  stream: Promise<MediaStream>;
  maxDuration: number;
  onRecordingChange: (isRecording: boolean) => void;
};

export const startRecording = ({ stream, maxDuration, onRecordingChange }: Options) => {
  let wanted: 'run' | 'pause' | 'stop' | 'cancel' = 'run';
  let recorder: MediaRecorder | undefined;
  let timeLeft = maxDuration * 1000;
  let limit: { timer: ReturnType<typeof setTimeout>; since: number } | undefined;

  const holdLimit = () => {
    clearTimeout(limit?.timer);
    timeLeft -= limit ? Date.now() - limit.since : 0;
    limit = undefined;
  };

  const obey = () => {
    holdLimit();
    if (!recorder || recorder.state === 'inactive') {
      return;
    }
    if (wanted === 'run') {
      recorder.resume();
      limit = { timer: setTimeout(() => want('stop'), timeLeft), since: Date.now() };
    } else if (wanted === 'pause') {
      recorder.pause();
    } else {
      recorder.stop();
    }
  };

  const want = (next: typeof wanted) => {
    if (wanted === 'run' || wanted === 'pause' || next === 'cancel') {
      wanted = next;
      obey();
    }
  };

  const write = (source: MediaStream) =>
    new Promise<Blob>((done, fail) => {
      const mimeType = FORMATS.find(format => MediaRecorder.isTypeSupported(format));
      const parts: Blob[] = [];
      recorder = new MediaRecorder(source, { mimeType });
      recorder.ondataavailable = ({ data }) => parts.push(data);
      recorder.onerror = ({ error }) => fail(error);
      recorder.onstop = () => done(new Blob(parts, { type: parts[0]?.type }));
      recorder.start();
      obey();
    });

  const record = async () => {
    const source = await stream;
    // Through pauses too: `MediaRecorder` ends when the camera changes, so its switch stays locked.
    onRecordingChange(true);
    try {
      const file = await write(source);
      if (wanted === 'cancel' || file.size === 0) {
        throw recordingCancelled();
      }
      return { uri: URL.createObjectURL(file) };
    } finally {
      holdLimit();
      onRecordingChange(false);
    }
  };

  const recording: Recording = {
    file: record(),
    pause: () => want('pause'),
    resume: () => want('run'),
    stop: () => want('stop'),
  };
  return { ...recording, cancel: () => want('cancel') };
};
