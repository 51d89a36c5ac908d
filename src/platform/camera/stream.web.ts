import type { CameraProps } from './types';

/** At more than this, a laptop drops frames while it encodes. */
const SIZE = { width: { ideal: 1280 }, height: { ideal: 720 } };

/** A device with one camera gives that one, whichever side is asked for. */
export const openStream = (facing: CameraProps['facing'], audio: boolean) =>
  navigator.mediaDevices.getUserMedia({
    video: { ...SIZE, facingMode: facing === 'front' ? 'user' : 'environment' },
    audio,
  });

export const closeStream = (stream: MediaStream) => {
  for (const track of stream.getTracks()) {
    track.stop();
  }
};

export const setTorch = (stream: MediaStream, torch: boolean) => {
  const light: MediaTrackConstraintSet & { torch: boolean } = { torch };
  const [track] = stream.getVideoTracks();
  return track && 'torch' in track.getCapabilities()
    ? track.applyConstraints({ ...track.getConstraints(), advanced: [light] })
    : undefined;
};
