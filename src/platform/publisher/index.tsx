import {
  type ApiVideoLiveStreamMethods,
  ApiVideoLiveStreamView,
} from '@api.video/react-native-livestream';
import { useKeepAwake } from 'expo-keep-awake';
import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { permissionService } from '../permissions';
import { granted, permissions } from '../permissions/types';
import { useCurrentRef } from '../useCurrentRef';
import { createRtmpSession } from './rtmpSession';
import type { PublisherProps } from './types';

const KEY_FRAME_SECONDS = 1;

/** Says whether the camera may be used. The system shows one question at a time. */
const askForDevices = async () => {
  const camera = await permissionService.request(permissions.camera);
  await permissionService.request(permissions.record_audio);
  return camera === granted;
};

/** Publishes over RTMP. The library has no torch, counts no frames and keeps one bitrate. */
export const LiveStreamer = ({ ref, style, ...props }: PublisherProps) => {
  const view = useRef<ApiVideoLiveStreamMethods>(null);
  const latest = useCurrentRef(props);
  const [mayFilm, setMayFilm] = useState<boolean>();
  // A host seldom touches the screen, and its locking would end the broadcast.
  useKeepAwake();

  const [session] = useState(() =>
    createRtmpSession(
      {
        async open(name) {
          const { src } = latest.current;
          if (!view.current) {
            throw new Error('The camera may not be used');
          }
          if (!/^rtmps?:\/\//i.test(src)) {
            throw new Error('The ingest address is not for RTMP');
          }
          await view.current.startStreaming(name, src.slice(0, src.lastIndexOf('/')));
        },
        close: () => view.current?.stopStreaming(),
      },
      () => latest.current,
    ),
  );

  // A start that comes while the customer is still being asked waits for the answer.
  const early = useRef<string>(undefined);
  const isAsking = useCurrentRef(mayFilm === undefined);
  useImperativeHandle(
    ref,
    () => ({
      start(name) {
        if (isAsking.current) {
          early.current = name;
        } else {
          session.start(name);
        }
      },
      stop() {
        early.current = undefined;
        session.stop();
      },
    }),
    [session],
  );
  useEffect(() => {
    askForDevices().then(setMayFilm, error => {
      latest.current.onError({ error });
      setMayFilm(false);
    });
  }, []);
  useEffect(() => {
    if (mayFilm !== undefined && early.current !== undefined) {
      session.start(early.current);
    }
  }, [mayFilm, session]);

  // Before the native view goes: on iOS its removal does not close the connection.
  useLayoutEffect(() => () => void session.end(), [session]);
  useEffect(() => {
    // Both systems take the camera from an app in the background.
    const listener = AppState.addEventListener('change', state => {
      if (state === 'background') {
        session.interrupt();
      }
    });
    return () => listener.remove();
  }, [session]);

  const { width, height, fps, bitrate } = props.options;
  return (
    <View style={style}>
      {mayFilm && (
        <ApiVideoLiveStreamView
          ref={view}
          camera={props.camera}
          isMuted={props.muted}
          video={{ resolution: { width, height }, fps, bitrate, gopDuration: KEY_FRAME_SECONDS }}
          enablePinchedZoom={false}
          onConnectionSuccess={session.onConnected}
          onConnectionFailed={session.onFailed}
          onDisconnect={session.onDisconnected}
          style={styles.picture}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ picture: { flex: 1 } });
