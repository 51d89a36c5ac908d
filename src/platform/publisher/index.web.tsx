import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { closeStream, openStream, setTorch } from '../camera/stream.web';
import { Viewfinder } from '../camera/Viewfinder.web';
import { useCurrentRef } from '../useCurrentRef';
import { startBroadcast } from './broadcast.web';
import type { PublisherProps } from './types';

/** A device that fails to open is told of once, through `onError`. */
const ignore = () => {};

const openMicrophone = () => navigator.mediaDevices.getUserMedia({ audio: true });

/** Posts fragmented MP4 to an HTTP ingest. Without a microphone it publishes the picture alone. */
export function LiveStreamer({ ref, style, ...props }: PublisherProps) {
  const { camera, flash, muted } = props;
  const latest = useCurrentRef(props);
  const element = useRef<HTMLVideoElement>(null);
  const picture = useRef<Promise<MediaStream>>(undefined);
  const sound = useRef<Promise<MediaStream>>(undefined);
  const broadcast = useRef<ReturnType<typeof startBroadcast>>(undefined);
  /** Counts the losses of a device, after each of which both are opened anew. */
  const [losses, setLosses] = useState(0);

  /** Opens a device into its slot, and gives the function that closes it. */
  const hold = useCurrentRef((slot: typeof picture, open: () => Promise<MediaStream>) => {
    const opening = Promise.resolve().then(open);
    const interrupt = () => {
      if (broadcast.current?.stop()) {
        latest.current.onInterruption();
      }
      setLosses(count => count + 1);
    };
    slot.current = opening;
    opening.then(
      stream => stream.getTracks()[0]?.addEventListener('ended', interrupt),
      error => latest.current.onError({ error }),
    );
    return () => void opening.then(closeStream, ignore);
  });

  useEffect(() => {
    const release = hold.current(picture, () => openStream(camera, false));
    const opening = picture.current;
    opening?.then(stream => {
      if (element.current && picture.current === opening) {
        element.current.srcObject = stream;
      }
    }, ignore);
    return release;
  }, [camera, losses]);
  useEffect(() => hold.current(sound, openMicrophone), [losses]);

  useEffect(() => {
    picture.current?.then(stream => setTorch(stream, flash)).catch(ignore);
  }, [flash, camera, losses]);
  useEffect(() => {
    sound.current?.then(stream => {
      for (const track of stream.getTracks()) {
        track.enabled = !muted;
      }
    }, ignore);
  }, [muted, losses]);

  useImperativeHandle(ref, () => {
    const getDevices = async () => {
      await picture.current;
      const microphone = (await sound.current?.catch(ignore))?.getAudioTracks()[0];
      if (!element.current) {
        throw new Error('The camera is gone');
      }
      return { video: element.current, microphone };
    };
    return {
      start() {
        broadcast.current?.drop();
        broadcast.current = startBroadcast(getDevices, () => latest.current);
      },
      stop: () => void broadcast.current?.stop(),
    };
  }, []);
  useEffect(() => () => broadcast.current?.drop(), []);

  return (
    <View style={style}>
      <Viewfinder ref={element} isMirrored={camera === 'front'} />
    </View>
  );
}
